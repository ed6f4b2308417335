/*
 * Shows a single status icon on the minimap. Each setter passes a sprite or null to Show, which
 * replaces whatever was there, so the last call wins, whichever status it reports.
 */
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
    [Authored] private Sprite _pausedIcon;
    [Authored] private Sprite _builtCompleteIcon;
    [Authored] private Sprite? _noElectricityIcon;

    public void SetWorkingStatus(bool hasWorkers) => Show(hasWorkers ? null : _noWorkersIcon);

    public void SetPausedStatus() => Show(_pausedIcon);

    public void SetDoneStatus(bool state) => Show(state ? _builtCompleteIcon : null);

    public void SetNoElectricityStatus(bool noElectricity)
    {
        // Without an icon of its own this status leaves the marker alone, since a null passed to
        // Show would hide it. With the icon, false does hide the marker, even if another setter
        // had shown it.
        if (_noElectricityIcon is not null)
            Show(noElectricity ? _noElectricityIcon : null);
    }

    private void Show(Sprite? sprite)
    {
        _minimapSpriteRendererController.Sprite = sprite;
        Owner.SetActive(sprite is not null);
    }
}
