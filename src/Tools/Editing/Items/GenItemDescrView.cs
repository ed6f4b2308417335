using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A thing that the generator places.</summary>
[TypeKey<GenNodeComponentDescrView>("simple")]
public class GenItemDescrView : GenNodeComponentDescrView
{
    [DescrKey("item_type", Always = true)]
    public ItemType ItemType
    {
        get;
        set
        {
            var former = ItemName;
            field = value;
            UpdateName(former);
        }
    }

    [DescrKey("item_id")]
    public string ItemId
    {
        get;
        set
        {
            var former = ItemName;
            field = value;
            UpdateName(former);
        }
    } = "";

    [DescrKey("scene_object_id")]
    public string SceneObjectId { get; set; } = "";

    [DescrKey("snap_mode")]
    public SnapMode SnapMode { get; set; }

    /// <summary>It stays where it is when the terrain's chunks scroll.</summary>
    [DescrKey("DetachFromChunk")]
    public bool DetachFromChunk { get; set; }

    private string ItemName => $"{ItemType}__{ItemId}";

    /// <summary>Names its object after the item, unless somebody has given it a name: others refer to nodes by theirs.</summary>
    private void UpdateName(string former)
    {
        // A view that only tells the defaults of its class has no object.
        if (Owner is not null && (Owner.Name == former || Owner.Name is "" or NodeEditor.NewNodeName))
            Owner.Name = ItemName;
    }
}
