/*
 * Keeps the table of sort types, with an icon, a term and a comparison for each, and sorts or
 * rearranges lists of pets in place. Sort looks up the type and goes through Compare, which
 * settles ties by strength and then by creation time. TryExchange serves the order that a player
 * makes by hand.
 */
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The orders in which pets can be listed. Descending is what a player expects first: the strongest, or from A to Z.</summary>
public static class PetListSortExtensions
{
    /// <summary>
    /// Comparisons are written for ascending order. Codex number, element and name swap x and y, so
    /// that descending puts the lowest number or the letter A first.
    /// </summary>
    private static readonly OrderedDictionary<string, Order> Orders = new()
    {
        ["codex_number"] =
            new("icon/book", "ui_tooltip_sorting_by_codex", static (x, y) => y.CodexSortingOrder.CompareTo(x.CodexSortingOrder)),
        ["power"] = new("icon/sword", "ui_tooltip_sorting_by_power", CompareByPower),
        ["element"] = new("icon/fire", "ui_tooltip_sorting_by_elements", static (x, y) => ElementOrder(y).CompareTo(ElementOrder(x))),
        ["name"] = new("icon/pencil", "ui_tooltip_sorting_by_name", static (x, y) => string.CompareOrdinal(y.Name, x.Name)),
        ["favorite"] = new("icon/heart", "ui_tooltip_sorting_by_favorites", static (x, y) => x.Favorite.CompareTo(y.Favorite)),
        ["rating"] = new("icon/grade_s", "ui_tooltip_sorting_by_rating", static (x, y) => x.GetRatingScore().CompareTo(y.GetRatingScore())),
    };

    public static IEnumerable<string> SortTypes => Orders.Keys;

    /// <summary>
    /// Null or an unknown type gets the menu icon, whereas GetTerm throws for a type that isn't in
    /// the table.
    /// </summary>
    public static string GetIcon(string? sortType) => Orders.GetValueOrDefault(sortType ?? "")?.Icon ?? "icon/menu";

    public static string GetTerm(string sortType) => Orders[sortType].Term;

    /// <summary>An unknown type, such as the empty one of the player's own order, changes nothing.</summary>
    public static void Sort(this List<PetModel> petModels, string sortType, bool ascending)
    {
        if (Orders.TryGetValue(sortType, out var order))
            petModels.Sort((x, y) => ascending ? Compare(order, x, y) : Compare(order, y, x));
    }

    /// <param name="petModels">The list.</param>
    /// <param name="from">One of its pets.</param>
    /// <param name="to">Another; null for the last.</param>
    public static bool TryExchange(this List<PetModel> petModels, PetModel from, PetModel? to)
    {
        // A pet that isn't in the list gives -1, and the list stays as it was; so does an empty
        // list, where the last index is -1.
        var (first, second) = (petModels.IndexOf(from), to is null ? petModels.Count - 1 : petModels.IndexOf(to));
        if (first < 0 || second < 0)
            return false;

        (petModels[first], petModels[second]) = (petModels[second], petModels[first]);
        // Also true when both are the same pet, such as the last one exchanged with null, though
        // nothing moves.
        return true;
    }

    /// <summary>
    /// Two favourites with strengths 40 and 30 tie on "favorite", so strength decides and
    /// descending puts 40 first. Descending swaps the arguments of the whole chain, so full ties
    /// put the later creation time first.
    /// </summary>
    private static int Compare(Order order, PetModel x, PetModel y) =>
        order.Compare(x, y) is not 0 and var primary ? primary
        : CompareByPower(x, y) is not 0 and var power ? power
        : x.CharacterModel.TsCreate.CompareTo(y.CharacterModel.TsCreate);

    private static int CompareByPower(PetModel x, PetModel y) =>
        x.CharacterModel.Stats.Strength.Amount.CompareTo(y.CharacterModel.Stats.Strength.Amount);

    /// <summary>
    /// A pet without an element counts as 0.
    /// </summary>
    private static int ElementOrder(PetModel pet) => pet.AvatarDescription.Element?.View.SortingOrder ?? 0;

    private sealed record Order(string Icon, string Term, Comparison<PetModel> Compare);
}
