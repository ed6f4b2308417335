using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>A row of a bonus or penalty, in green or red.</summary>
public sealed class BuffTooltipProperty(string name, int amount, bool isPercent) : ITooltipProperty
{
    public string Name { get; } = $"<b>{name}</b>";

    public string Value { get; } = (amount > 0 ? "<color=#38AE68><b>+{0}</b></color>" : "<color=#FF4F59><b>{0}</b></color>")
        .SafeFormat(amount.ToStringLookup() + (isPercent ? "%" : ""));

    public string Type => TooltipProperty.RowType;
}
