using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A node of a location's tree: its name and place are those of its object. An object has one at most.</summary>
public abstract class BaseGenNodeDescrView : DescrView
{
    [DescrKey("placer_manager_id")]
    public string PlacerManagerId { get; set; } = "";

    [DescrKey("landmark_id")]
    public string LandmarkId { get; set; } = "";

    /// <summary>A region layer makes its streams of it; so it does of what is called "river".</summary>
    [DescrKey("is_river")]
    public bool IsRiver { get; set; }

    /// <summary>The walls between regions; so is what is called "rocks".</summary>
    [DescrKey("is_rocks")]
    public bool IsRocks { get; set; }

    /// <summary>Laid out before a region layer's landmarks; so is what is called "lm_settings".</summary>
    [DescrKey("is_lm_settings")]
    public bool IsLandmarkSetting { get; set; }

    /// <summary>Width, height and depth of the ground that it takes, in metres.</summary>
    public abstract Vector3 Footprint { get; }

    public override void Load(RawNode node)
    {
        Owner.Name = node.GetString("name");
        Transform.LocalPosition = node.GetVector3("position");
        base.Load(node);
    }

    public override void Save(RawNode node)
    {
        node["type"] = TypeKey;
        node["name"] = Owner.Name;
        if (Transform.LocalPosition != Vector3.Zero)
            node["position"] = DescrValues.Write(Transform.LocalPosition);
        base.Save(node);
        if (Owner.Name is "river" or "rocks" or "lm_settings")
            node["is_" + Owner.Name] = true;
    }

    /// <summary>What the node is to its parent's layer stands behind what its kind has of its own.</summary>
    /// <param name="before">Keys that go along, ahead of the others.</param>
    protected static void PutLast(RawNode node, params IEnumerable<string> before)
    {
        foreach (var key in before.Concat(["placer_manager_id", "landmark_id", "is_river", "is_rocks", "is_lm_settings"]))
        {
            if (node.Remove(key, out var value))
                node[key] = value;
        }
    }
}
