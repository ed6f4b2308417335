/*
 * Tells of food in two ways that don't match one to one. AddIcons goes by kind of bonus, summed
 * over the dishes by the digestion model; GetTooltipItems goes by food slot and names up to two
 * bonuses of each dish. Both look views up by the bonus's id or type, and leave out bonuses
 * without a view.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>The bonuses of what the player has eaten: an icon for each kind of bonus, a row for each dish.</summary>
public sealed class FoodBuffStatusBarItem(World world) : StatusBarItem(world)
{
    /// <summary>
    /// There is no single view to give, as both methods that add icons and rows are overridden
    /// here.
    /// </summary>
    protected override StatusBarItemViewDescription? Current => null;

    public override void Subscribe(Subscriptions events, Action changed)
    {
        events.Add(Hero.Digestion, nameof(DigestionModel.OnFoodChanged), changed);
        events.Add(Hero.Digestion, nameof(DigestionModel.OnFadingStarted), changed);
    }

    public override void AddIcons(List<StatusIcon> icons)
    {
        foreach (var bonus in Hero.Digestion.GetCurrentBonusAmounts(includingLast: false, "view"))
        {
            // An icon fades when all its bonuses do: 3 with 2 fading stays steady, 3 with 3 fades.
            if (ViewOf(bonus.Id) is { } view)
                icons.Add(new StatusIcon(view, bonus.BonusesCount, bonus.BonusesCount == bonus.FadingBonusesCount));
        }
    }

    public override void GetTooltipItems(List<StatusBarTooltipItemModel> items)
    {
        foreach (var slot in Hero.Digestion.Slots)
        {
            if (slot.IsEmpty() || slot.CurrentStack is not { } dish)
                continue;
            var (first, second) = (Explain(slot, dish, 0), Explain(slot, dish, 1));
            // The row takes the smaller order of its two views, so 4 and 7 give 4. A missing view
            // counts as the largest int and never wins over a real one.
            items.Add(new StatusBarTooltipItemModel
            {
                Header = dish.Name.ToLocalized(),
                ViewDescription = first.View,
                Description = first.Text,
                ViewDescription2 = second.View,
                Description2 = second.Text,
                RemainingTime = slot.GetRemainingTimeEstimation(),
                Order = Math.Min(first.View?.Order ?? int.MaxValue, second.View?.Order ?? int.MaxValue),
            });
        }
    }

    private StatusBarItemViewDescription? ViewOf(string id) =>
        World.References.StatusBarItemViews.TryGetValue(id, out var view) ? view : null;

    private (StatusBarItemViewDescription? View, string Text) Explain(FoodSlotModel slot, InventoryStackDescription dish, int index)
    {
        // A dish with fewer bonuses, or a type without a view, gives an empty half instead of
        // failing.
        if (dish.FoodTemporaryBonusDescriptions.ElementAtOrDefault(index) is not { } bonus || ViewOf(bonus.Type) is not { } view)
            return (null, "");
        // Worked out from the slot's remaining time, so the amount is that of the moment the
        // tooltip is built.
        var amount = bonus.CalculateActualAmount(slot.GetRemainingTime(), World.References.Cooking.FadeStartPoint, slot.PeriodMod);
        return (view, Describe(view, amount, whole: true));
    }
}
