using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>Sets up the buildings of a location's design: all of them at the first visit, later those with a tag.</summary>
public sealed class BuilderModelInitializer(LocationModel location, World world)
{
    public void Init(BuilderInitializationContext context)
    {
        if (location.Buildings.Count == 0)
            context.Buildings.ForEach(Create);

        foreach (var placed in context.Buildings.Where(placed => !string.IsNullOrEmpty(placed.GenReferenceTag)))
        {
            if (location.Buildings.FindByGenReferenceTag(placed.GenReferenceTag) is not { } building)
            {
                Create(placed);
                continue;
            }

            building.SetPosition(placed.Position);
            building.SetRotation(Euler.ToAngles(placed.Rotation));
        }

        // The place of a tagged building is not saved: until now, one on the grid was taken to stand at the origin.
        location.BuilderWriter.PlaceAllOnGrid();
    }

    private void Create(BuildingInitializationWrapper placed)
    {
        var description = world.References.Buildings[placed.Id];
        var builder = location.BuilderWriter;
        (var pos, int rotationIndex) = (BuilderGridPosition.None, 0);
        if (placed.AlignToGrid)
            builder.Grid.BattleApi.GenerateAlignedGridCoords(description, placed.Position, placed.Rotation, out pos, out rotationIndex);

        // What is built by hand waits for the player; everything else stands finished.
        builder.SetBuilding(
            pos, rotationIndex, description, placed.SharedDescr, placed.IsBroken, placed.GenReferenceTag, placed.AlignToGrid,
            placed.Position, Euler.ToAngles(placed.Rotation), onInit: description.Construction is not { ManualConstruction: true });
    }
}
