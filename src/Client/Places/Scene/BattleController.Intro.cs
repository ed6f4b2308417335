/*
 * Leads a new player through two fullscreen dialogs chained by their callbacks: TryShowIntro opens
 * the video, its completion opens the customization, and that ends in FinishIntro and RevealScene.
 * Player.FirstTimeCustomizationApplied decides whether these steps are still due, while
 * InitialSelectedPetVideoWatched gates both the pet's film and the reveal. Analytics get a
 * "started" and a "completed" report under the id of the step.
 */
using Murvel.Client.Characters;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <content>A new player's first minute: the video, then the choice of a look.</content>
public sealed partial class BattleController
{
    private const string IntroVideoQuestId = "mur_intro_first_video";
    private const string IntroCustomizationQuestId = "mur_intro_customisation_dialog";
    private const string IntroPetVideoQuestId = "mur_intro_pet_video";
    private const string FadeOutViewId = "brk2_fade_out_cutscene";

    /// <summary>Shows the film of the pet that the player chose at the start, once. The intro goes on without it; the tools show it.</summary>
    public void TryWatchInitialPetVideo(out bool videoIntentionResult)
    {
        var tutorial = World.Tutorial;
        var preset = World.References.PetsPresets.GetValueOrDefault(tutorial.InitialSelectedPetPreset ?? "");
        // All three must hold: the look is applied, the film is not yet marked as watched, and a
        // preset is found for the chosen id. An unknown id gives false and leaves the flag unset.
        videoIntentionResult = Player.FirstTimeCustomizationApplied && !tutorial.InitialSelectedPetVideoWatched && preset is not null;
        if (!videoIntentionResult)
            return;

        ReportIntro("started", IntroPetVideoQuestId);
        // Set before the dialog opens, so a second call returns false even while the film is still
        // playing.
        tutorial.InitialSelectedPetVideoWatched = true;
        Manager.DialogsManager.ShowFullscreenDialog(new VideoPlayerDialogContext(preset!.VideoId, () => ReportIntro("completed", IntroPetVideoQuestId)));
    }

    private void TryShowIntro()
    {
        if (Player.FirstTimeCustomizationApplied || !Manager.CheckTutorialEnabled(true)
            || !(IsHome || World.Tutorial.IsInsideTutorialLocation))
        {
            // RevealScene returns early while this flag is false, so it has to be set first. It
            // also keeps TryWatchInitialPetVideo from showing the film later.
            World.Tutorial.InitialSelectedPetVideoWatched = true;
            RevealScene();
            return;
        }

        ReportIntro("started", IntroVideoQuestId);
        Manager.DialogsManager.ShowFullscreenDialog(new VideoPlayerDialogContext("game_start", () =>
        {
            ReportIntro("completed", IntroVideoQuestId);
            ShowCustomizationDialog();
        }));
    }

    private void ShowCustomizationDialog()
    {
        // This runs from the video's callback, and the scene may be gone by then.
        if (!this.Alive())
            return;
        if (Player.FirstTimeCustomizationApplied)
        {
            FinishIntro();
            return;
        }

        ReportIntro("started", IntroCustomizationQuestId);
        Manager.DialogsManager.ShowFullscreenDialog(new CustomizationDialogContext(isBarber: false, () =>
        {
            TutorialController.FadeOutIntroMusicAndStartHub(Location.Description.MusicTheme);
            ReportIntro("completed", IntroCustomizationQuestId);
            FinishIntro();
        }));
        TutorialController.TryStartHubMusicIfIntroFinished(Location.Description.MusicTheme);
    }

    private void FinishIntro()
    {
        World.Tutorial.InitialSelectedPetVideoWatched = true;
        RevealScene();
    }

    /// <summary>During the story's first steps the location comes up out of black.</summary>
    private void RevealScene()
    {
        if (!Inited || !World.Tutorial.InitialSelectedPetVideoWatched || !World.Tutorial.CheckTutorialHardQuest())
            return;

        var fade = LocationController.CreateLocationDecorObject(FadeOutViewId, Player.Character.Position, Angles.FromEuler(0, 1, 0));
        (fade as CutsceneObjectController)?.BrkSetCutsceneCameraFadeAfterCustomizationCrutch(afterVideo: false);
    }

    private void ReportIntro(string state, string questId) => World.Providers.Analytics.SendQuest(state, questId, "", 0);
}
