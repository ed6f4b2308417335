using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Finds room for the names on a map, so that none covers an icon or another name. All in units of the interface.</summary>
internal sealed class MapLabels
{
    /// <summary>Between two places that are tried.</summary>
    private const float Step = 14;

    /// <summary>A name that must go further from its thing isn't shown.</summary>
    private const int Steps = 9;

    private const float Gap = 3;

    /// <summary>From an icon's middle to that of its name.</summary>
    private const float NameDrop = 42;

    /// <summary>Up and down first: names are wide.</summary>
    private static readonly Vector2[] Ways =
        [new(0, 1), new(0, -1), new(1, 1), new(-1, 1), new(1, -1), new(-1, -1), new(1.5f, 0), new(-1.5f, 0)];

    private readonly List<Area> _taken = [];

    public void Clear() => _taken.Clear();

    public void Take(Vector2 center, Vector2 size) => _taken.Add(new Area(center - size / 2, size).Grow(Gap));

    /// <summary>Takes the free place that is nearest to the wanted one.</summary>
    /// <param name="within">It must lie there as a whole.</param>
    /// <param name="steps">How far it may go.</param>
    /// <returns>Its middle; null if there is no room.</returns>
    public Vector2? Place(Vector2 wanted, Vector2 size, Area? within = null, int steps = Steps)
    {
        for (var step = 0; step <= steps; step++)
        {
            foreach (var way in Ways)
            {
                var center = wanted + way * step * Step;
                var area = new Area(center - size / 2, size);
                if (!IsFree(area) || (within is { } room && room.Clip(area) != area))
                    continue;
                _taken.Add(area);
                return center;
            }
        }

        return null;
    }

    /// <summary>
    /// Puts the name of an icon below it, else above it, where no other icon comes between, or where else there is room; without any it is
    /// hidden.
    /// </summary>
    /// <param name="name">A child of the icon.</param>
    /// <param name="at">The icon's middle.</param>
    public void PlaceName(Text? name, Vector2 at)
    {
        if (name is not { Value.Length: > 0 })
            return;
        var (size, drop) = (name.PreferredSize, Vector2.UnitY * NameDrop);
        var place = Place(at - drop, size, steps: 1) ?? Place(at + drop, size, steps: 1) ?? Place(at - drop, size);
        name.Enabled = place is not null;
        if (place is { } center)
            name.Rect.AnchoredPosition = center - at;
    }

    private bool IsFree(Area area)
    {
        foreach (var taken in _taken)
        {
            if (!taken.Clip(area).IsEmpty)
                return false;
        }

        return true;
    }
}
