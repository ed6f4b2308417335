/*
 * Leads a new player through two fullscreen dialogs, each opened by the callback of the one
 * before, and reports the start and the completion of both to analytics. Both ways through end in
 * FinishIntro, which marks the intro as watched and changes the music.
 */
namespace Murvel.Client.Battle;

/// <content>A new player's first minute: the video, then the choice of a look.</content>
public sealed partial class BattleController
{
    private const string IntroVideoQuestId = "mur_intro_first_video";
    private const string IntroCustomizationQuestId = "mur_intro_customisation_dialog";

    private void TryShowIntro()
    {
        // The intro plays only at home or in a tutorial location, and not once a look has been
        // applied.
        if (Player.FirstTimeCustomizationApplied || !Manager.CheckTutorialEnabled(true)
            || !(IsHome || World.Tutorial.IsInsideTutorialLocation))
            return;

        ReportIntro("started", IntroVideoQuestId);
        Manager.DialogsManager.ShowFullscreenDialog(new VideoPlayerDialogContext("game_start", () =>
        {
            ReportIntro("completed", IntroVideoQuestId);
            ShowCustomizationDialog();
        }));
    }

    private void ShowCustomizationDialog()
    {
        // This runs from the video's callback, by which time the scene may be gone.
        if (!this.Alive())
            return;
        // With a look already applied there is nothing to choose, but the flag and the music still
        // have to be settled.
        if (Player.FirstTimeCustomizationApplied)
        {
            FinishIntro();
            return;
        }

        ReportIntro("started", IntroCustomizationQuestId);
        Manager.DialogsManager.ShowFullscreenDialog(new CustomizationDialogContext(isBarber: false, () =>
        {
            ReportIntro("completed", IntroCustomizationQuestId);
            FinishIntro();
        }));
        // Runs once the dialog has been requested, without waiting for the player's choice.
        TutorialController.TryStartHubMusicIfIntroFinished(Location.Description.MusicTheme);
    }

    private void FinishIntro()
    {
        World.Tutorial.InitialSelectedPetVideoWatched = true;
        TutorialController.FadeOutIntroMusicAndStartHub(Location.Description.MusicTheme);
        // Awaits CutsceneObjectController: if CheckTutorialHardQuest holds, the decor "brk2_fade_out_cutscene" at the player.
    }

    private void ReportIntro(string state, string questId) => World.Providers.Analytics.SendQuest(state, questId, "", 0);
}
