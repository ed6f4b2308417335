namespace Murvel.Model.Interface;

/// <summary>How much of one crop a field holds.</summary>
public sealed class FieldStatTooltipProperty(TooltipPropertyDescription description, float value, string statDiffFormatValue)
    : TooltipProperty(description, value)
{
    /// <summary>The term of the crop's name.</summary>
    public string StatDiffFormatValue => statDiffFormatValue;

    public override bool IsPropertyEqual(TooltipProperty other) =>
        base.IsPropertyEqual(other) && other is FieldStatTooltipProperty row && row.StatDiffFormatValue == StatDiffFormatValue;
}
