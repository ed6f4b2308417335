using Murvel.Client.Interface;
using Murvel.Client.Places;

namespace Murvel.Playing;

/// <content>The HUD of the location.</content>
public sealed partial class PlaySession
{
    public BattleUiContainer BattleUi => Battle.BattleUiController.Container;

    public MainUiContainer Hud => BattleUi.MainUiController.Container;
}
