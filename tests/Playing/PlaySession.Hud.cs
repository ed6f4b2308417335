using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Playing;

/// <content>The HUD of the location.</content>
public sealed partial class PlaySession
{
    public BattleUiContainer BattleUi => Battle.BattleUiController.Container;

    public MainUiContainer Hud => BattleUi.MainUiController.Container;

    /// <summary>Clicks a button of the HUD, and opens the drawer first if it lies in there.</summary>
    public PlaySession ClickHud(Component button)
    {
        if (Hud.Drawer.Hides(button.Owner))
            Click(Hud.Drawer.MoreButton).Frames();
        return Click(button);
    }
}
