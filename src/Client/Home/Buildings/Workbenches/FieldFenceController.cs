using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>One side of a field's fence.</summary>
public sealed class FieldFenceSide : Component
{
    /// <summary>The post at its start.</summary>
    [Authored] public SceneObject Corner { get; private set; }

    /// <summary>One for each cell along it.</summary>
    [Authored] public SceneObject[] Items { get; private set; } = [];
}

/// <summary>The fence of a field. It is open towards the fields that adjoin it.</summary>
public sealed class FieldFenceController : ControllerBase
{
    /// <summary>Of an unturned field: towards -z, +x, +z and -x, each running on to the next.</summary>
    [Authored] private FieldFenceSide[] _sides = [];

    public void UpdateVisual(LocationModel location, BuildingModel building)
    {
        var (position, sizeX, sizeZ) = BuilderGridRect.Footprint(building, location.Description);
        Show(0, (0, 0), (1, 0));
        Show(1, (sizeX - 1, 0), (0, 1));
        Show(2, (sizeX - 1, sizeZ - 1), (-1, 0));
        Show(3, (0, sizeZ - 1), (0, -1));

        void Show(int index, (int X, int Z) first, (int X, int Z) along)
        {
            var side = _sides[(index + building.RotatorRotationIndex) % _sides.Length];
            var (outsideX, outsideZ) = (first.X + along.Z, first.Z - along.X);
            side.Corner.SetActive(Check(first.X - along.X, first.Z - along.Z) || Check(outsideX, outsideZ));
            for (var i = 0; i < side.Items.Length; i++)
                side.Items[i].SetActive(Check(outsideX + i * along.X, outsideZ + i * along.Z));
        }

        bool Check(int xOffset, int zOffset) => BuilderFences.GetField(location, position.Shift(xOffset, zOffset)) is null;
    }
}
