namespace Murvel.Client.Places;

/// <summary>Pushes the markers of the world map up where they would cover each other.</summary>
public sealed class GlobalMapMarkersSeparator
{
    /// <summary>Units of the canvas; markers that overlap by less are pushed by a part of the way, so that none jumps.</summary>
    private const float FullOverlap = 20;

    private readonly Dictionary<string, GlobalMapLocationMarker> _markers = [];
    private readonly List<GlobalMapLocationMarker> _activeMarkers = [];

    public void Add(string id, GlobalMapLocationMarker? marker)
    {
        if (marker is not null)
            _markers[id] = marker;
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        _activeMarkers.Clear();
        foreach (var marker in _markers.Values)
        {
            if (!marker.IsDestroyed && marker.Owner.ActiveSelf)
                _activeMarkers.Add(marker);
        }

        foreach (var marker in _activeMarkers)
            marker.ApplyOffset(0);
        _activeMarkers.Sort(static (a, b) => HeightOf(a).CompareTo(HeightOf(b)));
        for (var i = 0; i < _activeMarkers.Count; i++)
        {
            if (_activeMarkers[i].Rect.Size.Y > 0)
                PushAway(i);
        }
    }

    private static float HeightOf(GlobalMapLocationMarker marker) => marker.Pos.Y + marker.Offset;

    private void PushAway(int index)
    {
        var below = _activeMarkers[index];
        for (var i = index + 1; i < _activeMarkers.Count; i++)
        {
            var above = _activeMarkers[i];
            var (gap, needed) = (MathF.Abs(HeightOf(above) - HeightOf(below)), (below.Rect.Size.Y + above.Rect.Size.Y) / 2);
            if (gap > needed)
                return;

            var overlap = (below.Rect.Size.X + above.Rect.Size.X) / 2 - MathF.Abs(below.Pos.X - above.Pos.X);
            if (overlap > 0)
                above.ApplyOffset(Math.Min(overlap / FullOverlap, 1) * (needed + above.Offset - gap));
        }
    }
}
