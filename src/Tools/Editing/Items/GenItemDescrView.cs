using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A thing that the generator places.</summary>
[TypeKey<GenNodeComponentDescrView>("simple")]
public class GenItemDescrView : GenNodeComponentDescrView
{
    private string _givenName = "";

    [DescrKey("item_type", Always = true)]
    public ItemType ItemType
    {
        get;
        set
        {
            field = value;
            UpdateName();
        }
    }

    [DescrKey("item_id")]
    public string ItemId
    {
        get;
        set
        {
            field = value;
            UpdateName();
        }
    } = "";

    [DescrKey("scene_object_id")]
    public string SceneObjectId { get; set; } = "";

    [DescrKey("snap_mode")]
    public SnapMode SnapMode { get; set; }

    /// <summary>It stays where it is when the terrain's chunks scroll.</summary>
    [DescrKey("DetachFromChunk")]
    public bool DetachFromChunk { get; set; }

    /// <summary>Names its object after the item, unless somebody has given it a name: others refer to nodes by theirs.</summary>
    private void UpdateName()
    {
        // A view that only tells the defaults of its class has no object.
        if (Owner is null || Owner.Name != _givenName)
            return;
        Owner.Name = _givenName = $"{ItemType}__{ItemId}";
    }
}
