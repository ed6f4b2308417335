using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>A rectangle of cells, from its lowest one. A loop over it goes column by column and allocates nothing.</summary>
public readonly record struct BuilderGridRect(BuilderGridPosition Position, int SizeX, int SizeZ)
{
    /// <summary>The highest cell that belongs to it.</summary>
    public BuilderGridPosition Max => Position.Shift(SizeX - 1, SizeZ - 1);

    public static BuilderGridRect Between(BuilderGridPosition min, BuilderGridPosition max) =>
        new(min, max.X - min.X + 1, max.Z - min.Z + 1);

    public static BuilderGridRect Footprint(BuildingDescription description, BuilderGridPosition position, int rotationIndex)
    {
        description.GetGridSize(rotationIndex, out int sizeX, out int sizeZ);
        return new(position, sizeX, sizeZ);
    }

    public static BuilderGridRect Footprint(BuildingModel building, LocationDescription location) =>
        Footprint(building.Description, building.GetGridPosition(location), building.RotatorRotationIndex);

    /// <summary>With a border of some cells on every side.</summary>
    public BuilderGridRect Grow(int cells) => new(Position.Shift(-cells, -cells), SizeX + (2 * cells), SizeZ + (2 * cells));

    public bool Contains(BuilderGridRect other) => other.Position.IsInRect(this) && other.Max.IsInRect(this);

    public bool Overlaps(BuilderGridRect other) =>
        Position.X <= other.Max.X && other.Position.X <= Max.X && Position.Z <= other.Max.Z && other.Position.Z <= Max.Z;

    public Enumerator GetEnumerator() => new(this);

    public struct Enumerator(BuilderGridRect rect)
    {
        private int _index = -1;

        public readonly BuilderGridPosition Current => rect.Position.Shift(_index / rect.SizeZ, _index % rect.SizeZ);

        public bool MoveNext() => rect.SizeZ > 0 && ++_index < rect.SizeX * rect.SizeZ;
    }
}
