using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>For buildings that can only be repaired or attacked.</summary>
[TypeKey<UseBehaviorBase>("decoration", "repair")]
public sealed class UseDecorationBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
    }
}
