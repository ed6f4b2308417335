/*
 * Adds rows for the permanent and temporary bonuses of food and for how often it was eaten and
 * cooked. Each method reads StackDescription and adds nothing when the item lacks the bonus it
 * looks for. With a food slot the temporary rows tell what is left now, without one what the food
 * gives when fresh.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Interface;

/// <summary>What food does.</summary>
public sealed partial class TooltipModel
{
    private void AppendFoodPermanentBonusProperties()
    {
        if (StackDescription?.FoodPermanentBonusDescription is not { } bonus)
            return;

        var (term, icon) = world.Player.Cooking.FoodPermanentBonuses.IsConsumed(bonus.Id)
            ? ("ui_cooking_petodex_permanent_bonus_acquired", "icon/check")
            : ("ui_cooking_petodex_permanent_bonus_not_acquired", "icon/cross");
        Items.Add(new TooltipProperty(Kinds["permanent_bonuses_title"], Translate(term)) { ValueIcon = icon });
        AppendFoodBonus(bonus.TooltipStatId, bonus.Amount);
    }

    private void AppendFoodTemporaryBonusProperties()
    {
        if (StackDescription?.FoodTemporaryBonusDescriptions is not [var first, ..] bonuses)
            return;

        // One time heads the whole list: what the slot has left, or else the period of the first
        // bonus.
        int seconds = _foodSlot?.GetRemainingTimeEstimation() ?? first.Period;
        if (seconds > 0)
            Items.Add("temporary_bonuses_title", world.Providers.Localization.ParsTime(seconds, isShort: false));

        foreach (var bonus in bonuses)
        {
            float amount = bonus.Amount;
            if (_foodSlot is not null)
            {
                amount = bonus.CalculateActualAmount(seconds, References.Cooking.FadeStartPoint, _foodSlot.PeriodMod);
                // The full amount picks the rounding, so the format does not change while the food
                // fades. A bonus of 20 faded to 13.7 shows 13; one of 0.3 faded to 0.127 shows
                // 0.13.
                amount = bonus.Amount > 1 ? (int)amount : MathF.Round(amount, 2);
            }

            AppendFoodBonus(bonus.TooltipStatId, amount);
        }
    }

    private void AppendFoodBonus(string kind, float amount) =>
        Items.Add(new TooltipProperty(Kinds[kind], amount, 0) { Relation = TooltipPropertyRelation.Higher });

    private void AppendFoodStatisticProperties()
    {
        // Food without a permanent bonus gets no statistics.
        if (StackDescription is not { FoodPermanentBonusDescription: not null, Id: var id })
            return;
        Items.Add("food_statistic_consumed", world.Player.Cooking.FoodStatistic.GetConsumedCount(id));
        Items.Add("food_statistic_cooked", world.Player.Cooking.FoodStatistic.GetCookedCount(id));
    }
}
