namespace Murvel.Client.Battle;

public sealed partial class BattleController
{
    private const string IntroQuestId = "mur_intro_first_video";

    private void TryShowIntro()
    {
        // Awaits CustomizationDialog: it follows the video and sets the flag; then FirstTimeCustomizationApplied decides, in any session.
        if (!Player.FirstSession || World.Tutorial.InitialSelectedPetVideoWatched || !Manager.CheckTutorialEnabled(true))
            return;

        World.Tutorial.InitialSelectedPetVideoWatched = true;
        var analytics = World.Providers.Analytics;
        analytics.SendQuest("started", IntroQuestId, "", 0);
        Manager.DialogsManager.ShowFullscreenDialog(
            new VideoPlayerDialogContext("game_start", () => analytics.SendQuest("completed", IntroQuestId, "", 0)));
    }
}
