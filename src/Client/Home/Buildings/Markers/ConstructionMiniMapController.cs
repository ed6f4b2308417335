using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Home;

/// <summary>Marks a building on the minimap that is built, or at which the work stands still.</summary>
public sealed class ConstructionMiniMapController : ControllerBase
{
    public const string Address = "builder/markers/minimap_icon_building_progress";

    [Authored] private MinimapSpriteRendererController _minimapSpriteRendererController;
    [Authored] private Sprite _noWorkersIcon;
    [Authored] private Sprite _builtCompleteIcon;
    [Authored] private Sprite? _noElectricityIcon;

    public void SetStatus(BuildingWorkStatus status)
    {
        _minimapSpriteRendererController.Sprite = status switch
        {
            BuildingWorkStatus.NoWorkers => _noWorkersIcon,
            BuildingWorkStatus.NoElectricity => _noElectricityIcon,
            BuildingWorkStatus.Done => _builtCompleteIcon,
            _ => null,
        };
        Owner.SetActive(_minimapSpriteRendererController.Sprite is not null);
    }
}
