using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>The place of one module on a clan's building.</summary>
public sealed class BuildingModuleSlotController : ControllerBase
{
    /// <summary>Where the module stands, by its tier.</summary>
    [Authored] private SceneObject[] _tierRoots = [];

    [Authored] public string SlotId { get; private set; } = "";

    /// <summary>None while the slot is empty.</summary>
    [NotAuthored] public BuildingModuleController? Module { get; private set; }

    public void Setup(BattleController battle, ClanBuildingModel building, BuildingModuleModel module)
    {
        if (module == Module?.Module)
            return;
        Dispose();
        var parent = _tierRoots.Length > 0 ? _tierRoots[Math.Clamp(module.Description.Tier - 1, 0, _tierRoots.Length - 1)] : Owner;
        Module = Stage.Assets.Load<BuildingModuleController>(module.Description.Prefab)?.Copy(parent);
        Module?.Init(battle, building, module);
    }

    /// <summary>A draft shows the module that its template has.</summary>
    public void SetupDraft() => Module = Owner.Down<BuildingModuleController>(inactive: true).FirstOrDefault();

    public void ChangeMaterials(MaterialSet materialSet) => Module?.ChangeMaterials(materialSet);

    public void Dispose()
    {
        Module?.Dispose();
        Module?.Owner.Destroy();
        Module = null;
    }
}
