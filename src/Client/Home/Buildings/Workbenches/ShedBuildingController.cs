/*
 * Fills a shed with decorative animals and floats a counter over it that shows output against
 * capacity. OnAttach creates the counter, and OnWorkbenchWorkingStatusChanged redraws it from the
 * model's current values. The base class calls that hook on workbench events and breakage; this
 * class adds status changes and re-enabling.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A shed with its herd. Over it floats how much waits there, and a warning while the animals are hungry.</summary>
public sealed class ShedBuildingController : WorkbenchBuildingController
{
    [Authored] private DecorationAnimalController _decorationAnimalController;

    private BuildingIconController? _capacityCounter;

    protected override void OnInitView() => _decorationAnimalController.Init(Manager);

    protected override void OnAttach()
    {
        base.OnAttach();
        if (Workbench is not ShedWorkbench shed)
            return;
        // The herd is sized by capacity, not by what waits, so it is set once here. The navigation
        // mesh is rebuilt only if the call reports true.
        if (_decorationAnimalController.SetAnimalsAmount(shed.ShedMaxCapacity, shed.ShedMaxCapacity))
            BattleController.UpdateNavMesh();
        _capacityCounter = BuildingIconController.Take(BattleController, "@ShedCounter", Origin, HudOffset);
        // A null or empty icon name falls back to the sprite of the stack that the shed produces.
        _capacityCounter?.SetSprite(
            shed.WorkbenchShedView.LivestockIcon is [_, ..] animal ? animal : World.References.InventoryStacks[shed.ResultStackId].Sprite);
        Listen(shed, nameof(shed.StatusChanged), (ShedWorkbenchStatus _) => OnWorkbenchWorkingStatusChanged(shed));
        // Earlier calls found no counter and did nothing, so the first values are drawn here.
        OnWorkbenchWorkingStatusChanged(shed);
    }

    protected override void OnWorkbenchWorkingStatusChanged(BaseWorkbench workbench)
    {
        if (_capacityCounter is null || workbench is not ShedWorkbench shed)
            return;
        // Checking ActiveInTree keeps an event that arrives while the shed is disabled from
        // showing the counter again.
        _capacityCounter.SetVisible(Owner.ActiveInTree && !Building.IsBroken && !Building.IsUnderConstruction());
        _capacityCounter.SetText("ui_slash_counter".ToLocalized(shed.OutputAmount, shed.ShedMaxCapacity));
        _capacityCounter.SetAlarm(isFull: shed.OutputAmount >= shed.ShedMaxCapacity, isWarning: shed.ShedWorkbenchStatus == ShedWorkbenchStatus.NoFood);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsAttached)
            OnWorkbenchWorkingStatusChanged(Workbench);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _capacityCounter?.SetVisible(false);
    }

    protected override void OnDispose()
    {
        _capacityCounter?.Dispose();
        // Once this is null, a late status call returns early instead of touching a disposed
        // counter.
        _capacityCounter = null;
        _decorationAnimalController.Dispose();
        base.OnDispose();
    }
}
