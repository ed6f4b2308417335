using Murvel.Client.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The player's pets.</content>
public sealed partial class BattleController
{
    [NotAuthored] public PetController PetController { get; private set; } = null!;

    private CursedNexusController? _cursedNexusController;
    private LocationMasterMindV2Controller? _masterMindController;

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
