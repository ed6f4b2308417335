using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>
/// A shed with its herd. Over it floats how much waits there, beside the product or a warning that the animals are hungry.
/// </summary>
public sealed class ShedBuildingController : WorkbenchBuildingController
{
    private const string NoFoodSprite = "icon/tip_feeder_empty";

    [Authored] private DecorationAnimalController _decorationAnimalController;

    private BuildingIconController? _capacityCounter;

    protected override void OnInitView() => _decorationAnimalController.Init(Manager);

    protected override void OnAttach()
    {
        base.OnAttach();
        if (Workbench is not ShedWorkbench shed)
            return;
        _decorationAnimalController.SetAnimalsAmount(shed.ShedMaxCapacity, shed.ShedMaxCapacity);
        _capacityCounter = BuildingIconController.Take(BattleController, "@ShedCounter", Origin, HudOffset);
        Listen(shed, nameof(shed.StatusChanged), (ShedWorkbenchStatus _) => OnWorkbenchWorkingStatusChanged(shed));
        OnWorkbenchWorkingStatusChanged(shed);
    }

    protected override void OnWorkbenchWorkingStatusChanged(BaseWorkbench workbench)
    {
        if (_capacityCounter is null || workbench is not ShedWorkbench shed)
            return;
        _capacityCounter.SetVisible(!Building.IsBroken && !Building.IsUnderConstruction());
        _capacityCounter.SetText($"{shed.OutputAmount}/{shed.ShedMaxCapacity}");
        _capacityCounter.SetSprite(
            shed.ShedWorkbenchStatus == ShedWorkbenchStatus.NoFood
                ? NoFoodSprite : World.References.InventoryStacks[shed.ResultStackId].Sprite);
    }

    protected override void OnDispose()
    {
        _capacityCounter?.Dispose();
        _decorationAnimalController.Dispose();
        base.OnDispose();
    }
}
