/*
 * Ties an add-on to its building and location and decides whether it can be used there. Init
 * stores all three, and CheckUse then governs use, the parts hidden elsewhere and the upgrade
 * marker. ChangeMaterials works apart from this, on the looks alone. Dispose removes the marker
 * and clears the module, which ends its use.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>An add-on of a clan's building. It can be used only at the player's own clan base.</summary>
public sealed class BuildingModuleController : ControllerBase, IUseTargetController
{
    private const string ModuleMarkerKey = "@UpgradableModuleIcon";

    [Authored] private EntryPointContainer _entryPointContainer;
    [Authored] private SceneObject[] _lamps = [];

    /// <summary>Such as its icon on the minimap.</summary>
    [Authored] private SceneObject[] _objectsToHideInPvp = [];

    private BuildingMaterialsController? _buildingMaterialsController;
    private StructureMarker? _structureMarker;
    private LocationModel? _location;

    [NotAuthored]
    public ClanBuildingModel? Building { get; private set; }

    [NotAuthored]
    public BuildingModuleModel? Module { get; private set; }

    public string ControllerTag => "building_module";

    public string UseTargetId => "not_used";

    public EntryPointContainer EntryPointContainer => _entryPointContainer;

    /// <summary>
    /// False before Init and after Dispose too, since there is no module then.
    /// </summary>
    public bool CheckUse() => Module is not null && _location is { IsMyClanBase: true };

    public void Init(BattleController battle, ClanBuildingModel building, BuildingModuleModel module)
    {
        (_location, Building, Module) = (battle.Location, building, module);
        // CheckUse reads the fields set just above, so this can't be moved before them.
        foreach (var part in _objectsToHideInPvp)
            part.SetActive(CheckUse());
        _structureMarker = new StructureMarker(battle, _entryPointContainer.Origin);
        // The marker gets its key only at the player's own base and when the building reports that
        // this module can be upgraded; otherwise the key is null.
        _structureMarker.SetMarker(CheckUse() && building.CheckModuleUpgrade(module) ? ModuleMarkerKey : null, null);
    }

    /// <summary>
    /// The renderers, inactive ones included, are looked up at the first call, and the same helper
    /// serves later calls.
    /// </summary>
    public void ChangeMaterials(MaterialSet set)
    {
        (_buildingMaterialsController ??= new(Owner.Down<MeshRenderer>(inactive: true))).ChangeRendererMaterials(set);
        // The lamps are lit only with the default materials; any other set turns them off.
        foreach (var lamp in _lamps)
            lamp.SetActive(set == MaterialSet.Default);
    }

    public void Dispose()
    {
        _structureMarker?.DisposeMarker();
        // The building and location stay set, but a null module is enough for CheckUse to refuse.
        Module = null;
    }
}
