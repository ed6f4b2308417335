using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>What one run of a migration takes from the player, to be paid back through the shop inbox.</summary>
internal sealed class Compensation(int migration)
{
    private static readonly string[] _ownProperties = ["durability", "stats", "flucts", "augmentations"];

    /// <summary>The data version of the migration.</summary>
    public int Migration => migration;

    /// <summary>Amounts by item id, in the order in which the ids first came up.</summary>
    public OrderedDictionary<string, int> LimitedStacks { get; } = [];

    /// <summary>Stacks that are worth more than their id says: each comes back as one entry with its own properties.</summary>
    public List<RawNode> SingleStacks { get; } = [];

    /// <summary>The player has been told already: the entries raise no notification.</summary>
    public bool IsNotified { get; init; }

    /// <summary>Whether single stacks keep the random part of their stats.</summary>
    public bool KeepsFlucts { get; init; } = true;

    /// <summary>Whether amounts of 0 get an entry too.</summary>
    public bool TellsZeroAmounts { get; init; } = true;

    public bool IsEmpty => LimitedStacks.Count == 0 && SingleStacks.Count == 0;

    /// <summary>Owes an amount; an amount of 0 is remembered too.</summary>
    public void Add(string id, int amount)
    {
        LimitedStacks.SetDefault(id);
        LimitedStacks[id] += amount;
    }

    public void Add(Compensation other)
    {
        foreach ((string id, int amount) in other.LimitedStacks)
            Add(id, amount);
        SingleStacks.AddRange(other.SingleStacks);
    }

    public void Add(ReadOnlySpan<(string Id, int Amount)> amounts)
    {
        foreach (var (id, amount) in amounts)
            Add(id, amount);
    }

    /// <summary>Owes a stack that was removed: by its amount, or whole when it has stats of its own.</summary>
    public void StoreCompensateStack(RawNode? stack)
    {
        if (stack is not { Count: > 0 })
            return;

        if (stack.ContainsKey("stats"))
        {
            SingleStacks.Add(stack);
            return;
        }

        int amount = stack.GetString("_t") == "limited" ? stack.GetInt("amount") : 1;
        if (amount > 0)
            Add(stack.GetString("id"), amount);
    }

    /// <summary>Puts everything owed at the head of the shop inbox, the last recorded first.</summary>
    public void AddCompensation(RawNode data)
    {
        var player = data.TryGetNode("player");
        if (!player.ContainsKey("shop_inbox"))
        {
            if (IsEmpty)
                return;
            player["shop_inbox"] = new RawNode();
        }

        var inbox = player.GetNode("shop_inbox");
        if (!inbox.ContainsKey("items"))
            inbox["items"] = new RawList();

        var items = inbox.GetArray("items");
        var entries = new List<object?>(LimitedStacks.Count + SingleStacks.Count);
        foreach ((string id, int amount) in LimitedStacks)
        {
            if (amount > 0 || TellsZeroAmounts)
                entries.Add(Entry(id, amount));
        }

        foreach (var stack in SingleStacks)
            entries.Add(Entry(stack));
        entries.Reverse();
        items.InsertRange(0, entries);
    }

    private RawNode Entry(object? id, int count)
    {
        var entry = new RawNode
        {
            ["id"] = id,
            ["count"] = count,
            ["item_type"] = "COMPENSATION",
            ["migration_id"] = migration.ToStringLookup(),
        };
        if (IsNotified)
            entry["is_notified"] = true;
        entry["set_time_on_watch"] = true;
        return entry;
    }

    private RawNode Entry(RawNode stack)
    {
        int count = stack.GetString("_t") == "limited" ? Math.Max(1, stack.GetInt("amount")) : 1;
        var entry = Entry(stack["id"], count);
        foreach (string key in _ownProperties)
        {
            if ((KeepsFlucts || key != "flucts") && stack.TryGetValue(key, out object? value))
                entry[key] = value;
        }

        return entry;
    }
}
