/*
 * Turns a row of the client's counters into an offer of up to three materials, or answers "no
 * offer". RunAsync reads the level from the profile first; Offer then runs inside the economy
 * store and checks in turn the shape of the row, the occasion, the weekly timer and whether
 * FindMaterials has found anything. Only a request that passes them all starts the timer.
 */
using System.Text.Json.Nodes;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Server.Core;
using Murvel.Shared.Csv;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Once in a week, whoever has built a workbench gets a parcel of materials for what is made there.</summary>
public sealed class GetOfferCommand(EconomyStore economy, ProfileStore profiles) : ICommand
{
    private const string Occasion = "workbench_upgrade";
    private const string Timer = "offers";
    private const int FirstLevel = 45;
    private const int LevelsPerTier = 20;
    private const int LongestInput = 4096;

    // Seconds.
    private const double Lifetime = 3 * 24 * 60 * 60;
    private const double Pause = 7 * 24 * 60 * 60;

    /// <summary>For each tier, of each material.</summary>
    private const int Amount = 5;

    /// <summary>What the client has room for.</summary>
    private const int Materials = 3;

    public CommandType Name => CommandType.get_offer;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var input = request.Text("offer_input", LongestInput);
        var level = await profiles.ReadPlayerAsync(request.Account.Uid, PublicProfile.StoryLevelOf, "battlepasses");
        return await economy.RunAsync(request, player => level >= FirstLevel ? Offer(player, input, level) : null) ?? Reply.Result("no offer");
    }

    private static JsonObject? Offer(PlayerAccount player, string input, int level)
    {
        var design = player.References.ServerOfferManager;
        var values = CsvRecord.SplitCsvRow(input);
        if (values.Length != design.InputColumns.Columns)
            return null;

        var columns = new CsvRecord(design.InputColumns, values);
        // A timer that was never started reads as 0, so a first request passes. After an offer at
        // time t the next one is possible from t + 604800.
        if (columns.AsString("CurrentLocation") != Occasion || player.Wallet.GetTimer(Timer, Occasion) + Pause > player.Now)
            return null;

        var goods = FindMaterials(player, design, columns, level);
        if (goods.Count == 0)
            return null;

        // Comes after the last check, so a request that finds no materials doesn't cost the player
        // the week.
        player.Wallet.StartTimer(Timer, Occasion);
        var id = Guid.NewGuid().ToString("N");
        var offer = Reply.Ok(
            ("end_ts", player.Now + Lifetime), ("cooldown_end_ts", player.Now + Pause), ("offer_id", Occasion), ("offer_guid", id),
            ("shop_v2_transaction_id", Occasion));
        foreach (var (index, stackId) in goods.Index())
        {
            offer[$"coinId_good_{index + 1}"] = stackId;
            // The division drops the remainder: level 45 gives 5 * (1 + 2) = 15 of each, level 60
            // gives 20, and the cap of 4 keeps it at 20 from there on.
            offer[$"coinId_good_{index + 1}_amount"] = Amount * Math.Min(1 + (level / LevelsPerTier), 4);
        }

        return offer;
    }

    /// <summary>
    /// The client's counters tell which benches were built lately; if they tell of none, any will do. The newest recipes come first.
    /// </summary>
    private static List<string> FindMaterials(PlayerAccount player, ServerOfferManagerDescription design, CsvRecord columns, int level)
    {
        // A counter that is empty or "0" names no bench. The others pick benches whose id contains
        // an underscore followed by the counter's name, in the same case.
        var benches = design.AnalyticCounters.Where(counter => columns.AsString(counter) is not ("" or "0")).ToList();
        // The order of the steps matters: recipes above the player's level go first, and doubles
        // are dropped before the cut to three, so a material shared by two recipes takes one
        // place.
        return
        [
            .. player.References.Workbenches.Values.Where(bench => benches.Count == 0 || benches.Exists(counter => bench.Id.Contains("_" + counter, StringComparison.Ordinal)))
                .SelectMany(static bench => bench.Recipes).Where(recipe => recipe.RequiredMinBpLevel <= level).Distinct()
                .OrderByDescending(static recipe => recipe.RequiredMinBpLevel).SelectMany(static recipe => recipe.Ingredients.Keys)
                .Where(stackId => player.References.InventoryStacks[stackId] is { CanNotBeDropped: false }).Distinct().Take(Materials),
        ];
    }
}
