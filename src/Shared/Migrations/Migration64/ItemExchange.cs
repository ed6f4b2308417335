using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration64;

/// <summary>Exchanges items wherever a save holds or remembers them, and brings pets in the shop up to date.</summary>
/// <param name="speciesToCurrentPetSkin">The stage that each species has reached.</param>
internal sealed class ItemExchange(IdRenamer renamer, Dictionary<string, string> speciesToCurrentPetSkin)
{
    public void Run(RawNode data)
    {
        var stolenStacks = new List<RawNode>();
        var records = new List<RawNode>();
        var stacks = new List<RawNode>();
        ItemWalker.Walk(
            data,
            ItemWalker.ForEachItemInList((_, _, item) => renamer.Rename(item, "id")),
            ItemWalker.ForEachItemInListInvasion((_, _, stack) => stolenStacks.Add(stack)),
            new Visitor(["collections", "cells", "crafted_recipes"], node => TryAddRecord(node, records)),
            ItemWalker.ForEachItemInCell(stacks.Add));

        // What an item becomes can depend on how many came before it: the order must not depend on where the save holds them.
        stolenStacks.ForEach(stack => renamer.Rename(stack, "stack_id"));
        records.ForEach(RenameKeys);
        stacks.ForEach(stack => renamer.Rename(stack, "id"));
        ItemWalker.ForEachShopList(data, list =>
        {
            for (int i = list.Count - 1; i >= 0; i--)
                ConvertShopItem(list.GetNode(i));
        });
    }

    /// <summary>Adds what holds items by their ids. A warehouse can also hold what was brought for its next level.</summary>
    private static bool TryAddRecord(RawNode node, List<RawNode> records)
    {
        string? key = node.ContainsKey("collections") ? "collections"
            : node.ContainsKey("cells") && node.GetString("_t") == "warehouse" ? "cells"
            : node.ContainsKey("crafted_recipes") ? "crafted_recipes"
            : null;
        if (key is not null)
            records.Add(node.GetNode(key));
        return key is not (null or "cells");
    }

    private void RenameKeys(RawNode items)
    {
        foreach (string id in items.Keys.ToList())
        {
            if (renamer.TryGetRenamedId(id, out string? newId))
                ItemAmounts.Move(items, id, newId);
        }
    }

    private void ConvertShopItem(RawNode item)
    {
        renamer.Rename(item, "stack_id");
        if (item.ContainsKey("item_stack"))
            renamer.Rename(item.GetNode("item_stack"), "id");

        switch (item.GetString("_t"))
        {
            case "pet_dna":
                item["codex_pet_id"] = speciesToCurrentPetSkin[item.GetString("pet_species_id")];
                item.Remove("pet_species_id");
                break;
            case "pet":
                var pet = item.TryGetNode("pet");
                (pet["hp_fluct"], pet["strength_fluct"]) = Flucts.ConvertFlucts(
                    pet.GetFloat("hp_fluct"), pet.GetFloat("strength_fluct"), pet.GetFloat("resistance_fluct"));
                pet.Remove("resistance_fluct");
                break;
        }
    }
}
