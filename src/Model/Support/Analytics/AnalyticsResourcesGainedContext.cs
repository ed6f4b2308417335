/*
 * Describes a resources_gained event for something made at a workbench. One of the two craft
 * updates sets all the fields, UpdateAdditionalCount may then raise the count for further pieces,
 * and CollectAfFields writes the result into the caller's map. The count is kept as a number and
 * turned into text when it is read.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Support;

/// <summary>The fields of an event that tells of something gained. Reports of the same resource can be added up in one.</summary>
public sealed class AnalyticsResourcesGainedContext
{
    private int _count;

    public string EventName => "resources_gained";

    public string? Resource { get; private set; }

    public string Count => _count.ToStringLookup();

    public string? Source { get; private set; }

    public string? SubSource { get; private set; }

    public string? Via { get; private set; }

    public string? SubVia { get; private set; }

    public string? DurabilityIn { get; private set; }

    public string? BlueprintLevel { get; private set; }

    public AnalyticsResourcesGainedContext UpdateWorkbenchCraftFields(RegularWorkbench workbench, IInventoryStack stack, int count)
    {
        // Has to come first: it resets SubVia, DurabilityIn and BlueprintLevel, which the lines
        // below fill only where the stack has something to tell. A stack without durability keeps
        // "0", and one with level 0 keeps an empty blueprint level.
        UpdateWorkbenchFastCraftFields(workbench, stack.GetDescription(), count);
        if (stack is DurabilityInventoryStack worn)
            (SubVia, DurabilityIn) =
                (worn.Rating?.Id ?? string.Empty, worn.NormalizedDurability.ToStringLookup(AnalyticsContextExtension.Decimals));
        if (stack.GetLevel() is var level and > 0)
            BlueprintLevel = level.ToStringLookup();
        return this;
    }

    public AnalyticsResourcesGainedContext UpdateWorkbenchFastCraftFields(
        RegularWorkbench workbench, InventoryStackDescription stackDescription, int count)
    {
        (Resource, _count) = (stackDescription.Id, count);
        (Source, SubSource) = (workbench.AnalyticsSource, workbench.AnalyticsSubSource);
        // Only logged; the event still goes on, with an empty source field, or without the field
        // if the source is null.
        if (string.IsNullOrEmpty(Source))
            GameLog.Error("Analytics source is empty!");
        Via = workbench.IsAutoRepeatQueue() ? "auto" : string.Empty;
        (SubVia, DurabilityIn, BlueprintLevel) = (string.Empty, "0", string.Empty);
        return this;
    }

    /// <summary>
    /// Adds without comparing resources, so the caller must make sure that they match. A craft of 3
    /// followed by 2 more reports "5"; another craft update would start the count over.
    /// </summary>
    public AnalyticsResourcesGainedContext UpdateAdditionalCount(int count)
    {
        _count += count;
        return this;
    }

    public Dictionary<string, string> CollectAfFields(Dictionary<string, string> data)
    {
        data.AddField("resource", Resource);
        // Written even before any update, as "0", since the text of a number is never null.
        data.AddField("count", Count);
        data.AddField("source", Source);
        data.AddField("sub_source", SubSource);
        data.AddField("via", Via);
        data.AddField("sub_via", SubVia);
        data.AddField("durability_in", DurabilityIn);
        data.AddField("blueprint_level", BlueprintLevel);
        return data;
    }
}
