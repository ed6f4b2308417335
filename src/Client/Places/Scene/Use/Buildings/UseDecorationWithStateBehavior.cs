/*
 * Turns the player to the decoration and has its controller process the interaction; a target of
 * another type gets the turn and nothing more.
 */
using Murvel.Client.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Switches a decoration.</summary>
[TypeKey<UseBehaviorBase>("decoration_with_state")]
public sealed class UseDecorationWithStateBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override string Verb => "ui_hud_use";

    protected override void Open(IBuildingUseTarget target)
    {
        TurnTo(target);
        (target as DecorationWithStateBuildingController)?.ProcessInteraction();
    }
}
