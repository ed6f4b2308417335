namespace Murvel.Model.Locations;

public sealed partial class LocationDescription
{
    /// <summary>The same conditions always give the same result.</summary>
    public LocationGenContext Generate(GenConditionValues conditions, References references)
    {
        var context = new LocationGenContext(new LocationInfo(Id, Version, ChunksGrid, BuildingsGrid, ObjectsGrid, GenRootNode), conditions);
        GenRootNode?.Place(context, Vector3.One, Vector3.Zero, Quaternion.Identity, "root");
        // Awaits LocationEntranceSpawnPosition: the rest of the generation run: the global location, the log and the validation.
        context.Result.Water = ForcedWaterEnabled;
        context.Result.WaterVisual = !DisableWaterVisual;
        return context;
    }
}
