using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <content>
/// Where a building stands. One with a tag gets its place from the location's design at every load, so that place is not saved.
/// </content>
public abstract partial class BuildingModel
{
    /// <summary>The side, in cells, of the box whose middle <see cref="GetBuildingGeometry"/> gives.</summary>
    private const int GeometryBoxSize = 3;

    public Vector3 Position { get; private set; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation { get; private set; }

    /// <summary>Quarter turns on the grid.</summary>
    public int RotatorRotationIndex => _data.RotatorRotation;

    public bool AlignToGrid => _data.AlignToGrid;

    public string? GenReferenceTag => _data.GenReferenceTag;

    [MemberNotNullWhen(true, nameof(GenReferenceTag))]
    private bool HasGenReferenceTag => !string.IsNullOrEmpty(GenReferenceTag);

    /// <summary>A building with a tag gets its place from the location's design each time, so that an update can move it.</summary>
    protected virtual bool SavesItsPlace => !HasGenReferenceTag;

    public void GetCurrentGridSize(out int sizeX, out int sizeZ) => Description.GetGridSize(RotatorRotationIndex, out sizeX, out sizeZ);

    public void SetPosition(Vector3 position)
    {
        Position = position;
        if (SavesItsPlace)
            _data.Position = position.GetVector3Data();
    }

    public void SetRotation(Vector3 rotation)
    {
        Rotation = rotation;
        if (SavesItsPlace)
            _data.Rotation = rotation.GetVector3Data();
    }

    public void SetGridPosition(LocationDescription location, BuilderGridPosition gridPosition, int rotationIndex)
    {
        _data.RotatorRotation = rotationIndex;
        GetCurrentGridSize(out int sizeX, out int sizeZ);
        SetPosition(gridPosition.WorldPosition(location.BuilderGridSpaceTransform, sizeX, sizeZ, 0.5f, 0.5f, 0));
        CallChanged();
    }

    /// <summary>The lowest cell of its footprint.</summary>
    public BuilderGridPosition GetGridPosition(LocationDescription location)
    {
        GetCurrentGridSize(out int sizeX, out int sizeZ);
        return location.GetBuilderGridPositionFromAlignedBox(Position, sizeX, sizeZ);
    }

    public Vector3 GetWorldPositionAlignedToGrid(LocationDescription location, float fractionalX, float fractionalZ, float y)
    {
        GetCurrentGridSize(out int sizeX, out int sizeZ);
        return GetGridPosition(location).WorldPosition(location.BuilderGridSpaceTransform, sizeX, sizeZ, fractionalX, fractionalZ, y);
    }

    /// <summary>Its footprint as a flat box.</summary>
    public WorldBox GetWorldBounds(LocationDescription location)
    {
        GetCurrentGridSize(out int sizeX, out int sizeZ);
        var center = AlignToGrid ? GetWorldPositionAlignedToGrid(location, 0.5f, 0.5f, 0) : Position;
        return new WorldBox(center, new Vector3(sizeX, 0, sizeZ) * location.BuilderGridSpaceTransform.CellSize / 2);
    }

    /// <param name="border">The middle's x and z, then half of the size in x and z.</param>
    public void GetBuildingGeometry(LocationDescription location, float y, out Vector4 border, out Vector3 position, out Vector2 size)
    {
        var extents = GetWorldBounds(location).Extents;
        position =
            GetGridPosition(location).WorldPosition(location.BuilderGridSpaceTransform, GeometryBoxSize, GeometryBoxSize, 0.5f, 0.5f, y);
        border = new Vector4(position.X, position.Z, extents.X, extents.Z);
        size = 2 * extents.xz();
    }

    /// <summary>A place that is not saved has to be handed on to the next tier.</summary>
    public void ApplyReplaceFrom(BuildingModel previousBuilding)
    {
        if (!SavesItsPlace)
            (Position, Rotation) = (previousBuilding.Position, previousBuilding.Rotation);
    }
}
