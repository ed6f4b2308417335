using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>For buildings that can only be repaired or attacked, or open the window that has the id of their type.</summary>
[TypeKey<UseBehaviorBase>("decoration", "repair")]
public sealed class UseDecorationBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        if (target.Building.Description.Type is var type && Dialogs.Exists(type))
            Dialogs.ShowFullscreenDialog(new BuildingDialogContext(type, target.Building, Location));
    }
}
