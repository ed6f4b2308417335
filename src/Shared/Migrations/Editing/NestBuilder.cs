using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Nests at home that can be looted.</summary>
internal static class NestBuilder
{
    /// <param name="prefabIndex">Which of the design's looks it has.</param>
    public static RawNode Build(string id, string position, RawNode inventory, int prefabIndex = 0)
    {
        var nest = new RawNode { ["_t"] = "loot", ["inventories"] = new RawList { inventory }, ["scenario_data"] = new RawNode() };
        if (prefabIndex > 0)
            nest["prefab_index"] = prefabIndex;
        nest["p"] = position;
        nest["behaviour_id"] = "mur_loot_nest_behavior";
        return ObjectBuilder.Entry(id, nest);
    }
}
