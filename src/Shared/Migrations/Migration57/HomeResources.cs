using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>
/// Replaces all that can be gathered at home by a fixed layout. A player who had used up much of the old one gets less of
/// the new one: the rows are ordered by their distance from the nexus, so what is missing is missing there.
/// </summary>
internal static partial class HomeResources
{
    /// <summary>How many objects the old layout had.</summary>
    private const float OldCount = 372;

    private const float LeastShare = 0.9f;

    public static void Rebuild(RawNode resourceObjects)
    {
        int standing = resourceObjects.TryGetNode("items").Values.Count(IsStanding);
        float share = Math.Clamp(standing / OldCount, LeastShare, 1);
        int count = (int)(share * _resourceObjectsTable.Length);

        resourceObjects["items"] = new RawNode(count);
        ObjectCollection.Add(resourceObjects, [.. _resourceObjectsTable.Take(count).Select(row =>
            ObjectBuilder.BuildResourceObject(
                _resourceObjectsIndexNamesTable[row.Kind], row.Position, row.Rotation, prefabIndex: row.PrefabIndex))]);
    }

    /// <summary>"d" says how much of an object is used up, 1 being all of it.</summary>
    private static bool IsStanding(object? entry) => ((RawNode)entry!).TryGetNode("item").GetDouble("d") < 1;
}
