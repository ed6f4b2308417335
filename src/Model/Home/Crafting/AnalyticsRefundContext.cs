/*
 * Carries the labels of a refund, so that each refunded stack is reported to analytics alike.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <summary>The labels under which refunded items are reported.</summary>
public readonly record struct AnalyticsRefundContext(string Source, string SubSource, string ForRemovedBuildingId = "")
{
    /// <summary>
    /// Built once and reused for each stack; null when the refund is for no removed building.
    /// </summary>
    private readonly Dictionary<string, string>? _customParams =
        ForRemovedBuildingId.Length > 0 ? new() { ["building"] = ForRemovedBuildingId } : null;

    public void SendResourceGained(World world, IInventoryStack stack, int amount) =>
        world.Providers.Analytics.SendResourceGained(stack, amount, Source, SubSource, _customParams);
}
