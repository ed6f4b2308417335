namespace Murvel.Client.Buildings.Workbenches;

/// <summary>A shed with its herd, and a count of what waits in it.</summary>
public sealed class ShedBuildingController : WorkbenchBuildingController
{
    [Authored] private DecorationAnimalController _decorationAnimalController;

    protected override void OnInitView() => _decorationAnimalController.Init(Manager);

    protected override void OnAttach()
    {
        base.OnAttach();
        if (Workbench is not ShedWorkbench shed)
            return;
        _decorationAnimalController.SetAnimalsAmount(shed.ShedMaxCapacity, shed.ShedMaxCapacity);

        // Awaits ShedCapacityCounterController: show the output and whether there is food, unless broken or under construction.
    }

    protected override void OnDispose()
    {
        _decorationAnimalController.Dispose();
        base.OnDispose();
    }
}
