using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Numbers the objects of the world. Since data version 65 the player's record keeps the next free number, one for all kinds
/// of objects and all locations.
/// </summary>
internal sealed class InstanceIds(int next = 0)
{
    public int Next { get; private set; } = next;

    public static InstanceIds Of(RawNode data) =>
        new(data.TryGetPath("player", "world_object_system").GetInt("instance_id_counter"));

    public string Take() => (Next++).ToStringLookup();

    public void Save(RawNode data)
    {
        var player = data.TryGetNode("player");
        if (!player.ContainsKey("world_object_system"))
            player["world_object_system"] = new RawNode();
        player.GetNode("world_object_system")["instance_id_counter"] = Next;
    }
}
