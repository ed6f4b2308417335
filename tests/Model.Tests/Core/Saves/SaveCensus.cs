using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Core;

/// <summary>
/// What a player owns according to the text of a save, counted by name: "item X", "pet X", "building X", "order X", "quest X" and so
/// on. It reads the text and not the models, so it also sees what they would drop without a word.
/// </summary>
internal sealed class SaveCensus
{
    private readonly SortedDictionary<string, int> _counts = new(StringComparer.Ordinal);
    private readonly IReadOnlySet<string> _keptGround;

    /// <param name="keptGround">The locations in which what lies about is counted too.</param>
    public SaveCensus(ProfileData profile, IReadOnlySet<string> keptGround)
    {
        _keptGround = keptGround;
        var save = JSONUtil.ReadJsonUnwrap(DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, profile));
        var player = save.GetNode("player");
        CountItems(player, "item");
        foreach (var item in profile.Player.ShopV2Inbox.Items)
            Add($"item {item.Id}", item.Count);
        foreach (var (id, pet) in profile.Player.PetsData.OwnedPets)
        {
            Add($"pet {id} {pet.ProtoPetId} {pet.PetSkinId}");
            Add($"pet {id} level", pet.CharacterData?.MobLevel ?? 0);
            foreach (var perk in pet.CharacterData?.Perks ?? [])
                Add($"pet {id} {perk}");
        }

        foreach (var (id, quest) in profile.Player.Quests.Quests)
        {
            Add($"quest {id}");
            Add($"quest {id} done", quest.IsComplete ? 1 : 0);
            if (!quest.IsComplete)
                Add($"quest {id} steps", quest.Subjects.Count(subject => subject.IsComplete));
        }

        foreach (var (_, group) in save.GetNode("global_map_locations"))
        {
            foreach (var (id, location) in ((RawNode)group!).TryGetNode("locations"))
                CountLocation(id, (RawNode)location!);
        }
    }

    public int this[string name] => _counts.GetValueOrDefault(name);

    public int Total(string kind) => _counts.Where(count => count.Key.StartsWith(kind + ' ')).Sum(count => count.Value);

    /// <summary>
    /// All that a later census has more or less of. It may have begun quests, and it may have gained a building that a location's
    /// design places under a tag which the save didn't have.
    /// </summary>
    public IEnumerable<string> Differences(ProfileData later) => Differences(new SaveCensus(later, _keptGround));

    private IEnumerable<string> Differences(SaveCensus later) =>
        from name in _counts.Keys.Union(later._counts.Keys)
        where this[name] != later[name]
        where !(this[name] == 0 && later[name] == 1 && MayAppear(name))
        select $"{name}: {this[name]} -> {later[name]}";

    private bool MayAppear(string name) => name.Split(' ') switch
    {
        ["quest", _] or ["tag", _] => true,
        ["tagged", var tag, _] => this[$"tag {tag}"] == 0,
        _ => false,
    };

    private void CountLocation(string id, RawNode location)
    {
        Add($"location {id}");
        foreach (var entry in location.TryGetPath("builder", "buildings", "items").GetNodes())
        {
            var (building, tag) = (entry.GetString("description_id"), entry.GetNode("item").GetString("gen_reference_tag"));
            Add(tag.Length > 0 ? $"tagged {tag} {building}" : $"building {id} {building}");
            if (tag.Length > 0)
                Add($"tag {tag}");
            // A strongbox comes with its contents, which aren't the player's yet.
            if (!building.StartsWith("mur_building_strongbox_"))
                CountItems(entry, "item");
            foreach (var order in entry.TryGetPath("item", "workbench").GetNodeList("craft_queue"))
            {
                // Idle orders are free, and a workbench that has any keeps exactly one.
                if (order.GetString("recipe_id") is var recipe && !recipe.EndsWith("_idle"))
                    Add($"order {building} {recipe}", Math.Max(1, order.GetInt("amount")));
            }

            foreach (var (item, cell) in entry.TryGetPath("item", "cells"))
                Add($"item {item}", ((RawNode)cell!).GetInt("amount"));
        }

        if (!_keptGround.Contains(id))
            return;

        // What the live population has placed comes and goes by itself.
        foreach (var kind in (string[])["loot_objects", "resource_objects", "characters"])
        {
            foreach (var entry in location.TryGetPath("location_generated_data", kind, "items").GetNodes())
            {
                if (entry.GetNode("item") is var item && (item.ContainsKey("live_placer") || item.GetBool("is_dead")))
                    continue;

                Add($"{kind} {id} {entry.GetString("description_id")}");
                CountItems(entry, "loot");
            }
        }
    }

    /// <summary>Every stack in a cell, however deep.</summary>
    private void CountItems(object? value, string kind)
    {
        if (value is RawNode node && node.TryGetNode("stack") is { Count: > 0 } stack)
            Add($"{kind} {stack.GetString("id")}", stack.GetInt("amount", 1));
        IEnumerable<object?> children = value switch { RawNode map => map.Select(pair => pair.Value), RawList list => list, _ => [] };
        foreach (var child in children)
            CountItems(child, kind);
    }

    private void Add(string name, int count = 1) => _counts[name] = this[name] + count;
}
