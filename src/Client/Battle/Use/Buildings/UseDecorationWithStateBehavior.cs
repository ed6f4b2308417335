/*
 * Hands the use to the decoration's own ProcessInteraction, and does nothing when the target is of
 * another kind.
 */
namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Switches a decoration.</summary>
[TypeKey<UseBehaviorBase>("decoration_with_state")]
public sealed class UseDecorationWithStateBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target) => (target as DecorationWithStateBuildingController)?.ProcessInteraction();
}
