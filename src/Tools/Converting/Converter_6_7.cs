/*
 * Moves the items of landmarks into the group entries that name them. For each voronoi component,
 * RemoveOldLandmarks first takes the landmarks out of the item's children and returns them by
 * name, each with the component that marked it; Complete then looks up the NodeName of every entry
 * and fills the entry from what it finds. Names link the two sides, so they must be unique among
 * the landmarks of an item, and each entry must find its own.
 */
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>The landmarks' items move from the children of the regions into the groups that name them.</summary>
public sealed class Converter_6_7() : BaseConverter(7)
{
    /// <summary>
    /// Converter_3_4 gives minor landmarks this voronoi_type too, so one comparison finds both
    /// kinds.
    /// </summary>
    private const int Landmark = 6;
    private const int NormalPriority = 40;

    protected override void InnerConvert(RawNode root)
    {
        foreach (var (item, voronoi) in ComponentsOf(root, "voronoi"))
        {
            var old = RemoveOldLandmarks(item);
            foreach (var group in voronoi.GetNodeList("LandMarksGroups"))
            {
                group["Priority"] = NormalPriority;
                foreach (var landmark in group.GetNodeList("LandMarks"))
                    Complete(landmark, old);
            }
        }
    }

    private static void Complete(RawNode landmark, Dictionary<string, (RawNode Item, RawNode Component)> old)
    {
        var name = landmark.GetString("NodeName");
        // The tree is already changed when this is thrown, as Convert allows.
        if (!old.TryGetValue(name, out var found))
            throw Refuse($"a group names the landmark '{name}', but there is none{Spelling.Suggest(name, old.Keys)}");

        landmark["Comment"] = name;
        // Restrictions are taken over only if there are some, while the two fields below are
        // written for each landmark.
        if (found.Component.GetValueOrDefault("voronoi_restrictions") is RawNode restrictions)
            landmark["voronoi_restrictions"] = restrictions;
        landmark["voronoi_landmark_exlude_group"] = found.Component.GetInt("voronoi_landmark_exlude_group");
        landmark["voronoi_landmark_biom"] = found.Component.GetString("voronoi_landmark_biom");
        landmark["Node"] = found.Item;
        // The item itself now stands in the entry, so the link by name is no longer needed; the
        // name lives on as the comment.
        landmark.Remove("NodeName");
    }

    /// <summary>
    /// Changes the item as well as returning a result: its children are split, and only those that
    /// are no landmarks stay, in their old order.
    /// </summary>
    private static Dictionary<string, (RawNode Item, RawNode Component)> RemoveOldLandmarks(RawNode item)
    {
        var landmarks = new Dictionary<string, (RawNode, RawNode)>();
        var others = new RawList();
        foreach (var child in item.GetNodeList("items"))
        {
            var kept = new RawList();
            RawNode? mark = null;
            foreach (var part in child.GetNodeList("components"))
            {
                if (part.GetString("type") == "voronoi_ch" && part.GetInt("voronoi_type") == Landmark)
                {
                    // The marking part isn't kept on the child, since its values go to the group
                    // entry. If a child has several, the last one counts.
                    mark = part;
                    continue;
                }

                if (part.GetString("type") == "voronoi_ch")
                {
                    foreach (var key in (string[])["align_to_builder_grid", "voronoi_landmark_exlude_group", "voronoi_landmark_biom"])
                        part.Remove(key);
                }

                kept.Add(part);
            }

            // Set before the child is sorted to either side, so a landmark also moves without its
            // marking part.
            child["components"] = kept;
            if (mark is null)
                others.Add(child);
            else if (!landmarks.TryAdd(child.GetString("name"), (child, mark)))
                throw Refuse($"two landmarks are called '{child.GetString("name")}'");
        }

        item["items"] = others;
        return landmarks;
    }
}
