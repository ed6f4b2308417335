using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Home;

/// <summary>The one icon that floats over a building, known by its address.</summary>
public sealed class StructureMarker(BattleController battle, Transform target)
{
    /// <summary>Metres above the target.</summary>
    private const float Offset = 2;

    private BuildingIconController? _icon;

    public string? Key { get; private set; }

    /// <param name="sprite">Takes the place of the icon's own picture.</param>
    public void SetMarker(string? key, string? sprite = null)
    {
        if (key != Key)
        {
            DisposeMarker();
            Key = key;
            _icon = key is null ? null : BuildingIconController.Take(battle, key, target, Offset);
            _icon?.SetVisible(true);
        }

        if (sprite is not null)
            _icon?.SetSprite(sprite);
    }

    public void DisposeMarker()
    {
        _icon?.Dispose();
        (_icon, Key) = (null, null);
    }
}
