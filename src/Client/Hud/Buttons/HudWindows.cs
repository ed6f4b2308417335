namespace Murvel.Client.Hud.Buttons;

/// <summary>The one way from the HUD into fullscreen windows.</summary>
public static class HudWindows
{
    public static void OpenFromHud(this GameManager manager, DialogContext context)
    {
        // Awaits CraftDialog, StatsDialog, PetConsoleDialog, WorkshopDialog, BattlepassDialog, LeaderboardDialog: no check.
        if (manager.DialogsManager.Exists(context.DialogId))
            manager.DialogsManager.ShowFullscreenDialog(context);
    }
}
