namespace Murvel.Client.Buildings.Markers;

/// <summary>The one icon that floats over a building, known by its address.</summary>
/// <param name="offset">Metres above the target.</param>
public sealed class StructureMarker(BattleController battle, Transform target, float offset)
{
    public string? Key { get; private set; }

    public void SetMarker(string? key)
    {
        if (key == Key)
            return;
        DisposeMarker();
        Key = key;
        // Awaits BuildingIconController: take the icon of that address.
        _ = (battle, target, offset);
    }

    public void DisposeMarker()
    {
        Key = null;
    }
}
