namespace Murvel.Client.Battle;

/// <content>The player's pets.</content>
public sealed partial class BattleController
{
    [NotAuthored] public PetController PetController { get; private set; } = null!;

    private CursedNexusController? _cursedNexusController;
    private LocationMasterMindV2Controller? _masterMindController;

    /// <summary>Null for a building that has no view, or can't be used.</summary>
    public IBuildingUseTarget? FindBuildingView(BuildingModel? building)
    {
        // Awaits BuilderController: ask its GetBuildingController instead of searching.
        foreach (var target in LocationController.UseTargets)
        {
            if (target is IBuildingUseTarget view && view.Building == building)
                return view;
        }

        return null;
    }

    private void InitPets()
    {
        PetController = new PetController(this);
        AddFeature(new IncubatorController(this));
        if (Location.MasterMind is { } masterMind)
            _masterMindController = AddFeature(new LocationMasterMindV2Controller(this, masterMind));
        if (IsHome)
            AddFeature(new MurvelHousesController(this));
    }
}
