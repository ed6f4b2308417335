using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets an invasion begin without waiting for the time to prepare to run out.</summary>
public sealed class InvasionSkipPreparationButtonController : BattleHudPart
{
    [Authored] private Button _button;

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), Player.Invasion.TrySkipPreparationAndStartAttack);
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), Refresh);
        Refresh();
    }

    private void Refresh() => SetWanted(Battle.IsHome && Player.Invasion.IsPreparation);
}
