namespace Murvel.Client.Buildings.Markers;

/// <summary>The one icon that floats over a building, known by its address.</summary>
/// <param name="offset">Metres above the target.</param>
public sealed class StructureMarker(BattleController battle, Transform target, float offset)
{
    private BuildingIconController? _icon;

    public string? Key { get; private set; }

    public void SetMarker(string? key)
    {
        if (key == Key)
            return;
        DisposeMarker();
        Key = key;
        _icon = key is null ? null : BuildingIconController.Take(battle, key, target, offset);
        _icon?.SetVisible(true);
    }

    public void DisposeMarker()
    {
        _icon?.Dispose();
        (_icon, Key) = (null, null);
    }
}
