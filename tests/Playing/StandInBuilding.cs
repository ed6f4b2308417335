namespace Murvel.Playing;

// Awaits BuilderController: once buildings have their views, this class and PlaySession.WithBuildings go.

/// <summary>The least that a building needs for characters to walk to it and use it.</summary>
public sealed class StandInBuilding : ControllerBase, IBuildingUseTarget
{
    [NotAuthored] public BuildingModel Building { get; set; } = null!;

    [NotAuthored] public StorageInventories Storages { get; set; } = null!;

    public bool IsFriendly => true;

    public float HudOffset => 2;

    public string? ControllerTag => null;

    public string? UseTargetId => null;

    public EntryPointContainer? EntryPointContainer => Get<EntryPointContainer>();

    public bool CheckUse() => false;

    public void OnUsed()
    {
    }

    public void Repair()
    {
    }

    public void ShowNotice(string text)
    {
    }

    protected override void OnUpdate()
    {
        if (Building is WorkbenchBuildingModel { Workbench: var workbench } && workbench.ShouldUpdateNow())
            workbench.UpdateTo(Storages);
    }
}
