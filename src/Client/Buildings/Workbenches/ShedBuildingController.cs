namespace Murvel.Client.Buildings.Workbenches;

/// <summary>A shed with its herd, and a count of what waits in it.</summary>
public sealed class ShedBuildingController : WorkbenchBuildingController
{
    [Authored] private DecorationAnimalController _decorationAnimalController;

    private ShedCapacityCounterController? _counter;

    protected override void OnInitView() => _decorationAnimalController.Init(Manager);

    protected override void OnAttach()
    {
        base.OnAttach();
        if (Workbench is not ShedWorkbench shed)
            return;
        _decorationAnimalController.SetAnimalsAmount(shed.ShedMaxCapacity, shed.ShedMaxCapacity);
        _counter ??= ShedCapacityCounterController.Take(this);
        Listen(shed, nameof(shed.Changed), (BaseWorkbench _) => _counter?.Show(shed));
        Listen(shed, nameof(shed.StatusChanged), (ShedWorkbenchStatus _) => _counter?.Show(shed));
        Listen(Building, nameof(Building.BrokenStateChanged), (bool _) => _counter?.Show(shed));
        _counter?.Show(shed);
    }

    protected override void OnDispose()
    {
        _decorationAnimalController.Dispose();
        _counter?.Dispose();
        _counter = null;
        base.OnDispose();
    }
}
