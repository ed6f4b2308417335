/*
 * Tells a round timer how much food the workers' feeder holds, as a share of what the feeder can
 * take. Without workers or a feeder the share is 0, and the warning needs both workers and an
 * empty store.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>How full the workers' feeder is.</summary>
public sealed class FeedTimerPetConsoleRoundTimeStrategy(World world) : HomeRoundTimeStrategy(world)
{
    public override bool IsWarning => HasWorkers && Pets.FoodAmount == 0;

    protected override (string Header, string Description) Tooltip => (
        "mur_console_feeder_tooltip_title",
        !HasWorkers ? "mur_console_feeder_tooltip_description_workers"
        : Pets.FoodAmount > 0 ? "mur_console_feeder_tooltip_description_full"
        : "mur_console_feeder_tooltip_description_empty");

    private PetsModel Pets => World.Player.Pets.Pets;

    public override float GetFillAmount() =>
        HasWorkers && Pets.GetPetFeederWorkbenchIfExists() is { } feeder
            ? (float)Math.Min(1, Pets.FoodAmount / feeder.GetMaxFoodAmount())
            : 0;

    /// <summary>
    /// The fraction is cut off, so 0.999 reads "99%" and a tiny rest of food "0%", while an empty
    /// store reads "0".
    /// </summary>
    protected override string GetKnownText() => Pets.FoodAmount == 0 ? "0" : $"{(int)(GetFillAmount() * 100)}%";
}
