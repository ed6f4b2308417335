/*
 * Holds one tooltip row's numbers or ready texts and writes them out as the row's kind prescribes.
 * A row needs its world before it can translate: TooltipPropertyList.Add sets it, and until then
 * formatting that needs a term throws. FormatNameValue makes the whole row from FormatValue and
 * FormatSecondValue, which add units, colour and differences. The differences stay zero, and so
 * unwritten, until CalculateDiff is called with a matching row, which TooltipModel finds through
 * LooksEqual.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>The common row of a tooltip: a kind of row from the design data with its values, and the texts that they make.</summary>
public class TooltipProperty(TooltipPropertyDescription description, float value = 0) : ITooltipProperty
{
    public const string RowType = "stat";
    public const string ColorizeGreenFormat = "<color=#78FF86>{0}</color>";
    private const string ColorizeFormat = "<color=#E0CA92>{0}</color>";
    private const string ColorizeRedFormat = "<color=#A92222>{0}</color>";

    private World? _world;
    private string? _customName;
    private ITooltipModel? _tooltipModel;
    /// <summary>
    /// Kept in the raw units of the values; a share is turned into hundredths only when FormatDiff
    /// writes it.
    /// </summary>
    private float _valueDiff;
    private float _secondValueDiff;

    /// <param name="description">The kind of row.</param>
    /// <param name="localizedValue">A ready text in place of a number.</param>
    public TooltipProperty(TooltipPropertyDescription description, string localizedValue) : this(description) =>
        LocalizedValue = localizedValue;

    public TooltipProperty(TooltipPropertyDescription description, float value, float? secondValue) : this(description, value) =>
        SecondValue = secondValue;

    public TooltipPropertyDescription Description => description;

    public TooltipPropertyRelation Relation { get; init; }

    public float Value { get; private set; } = value;

    /// <summary>Makes the value a range.</summary>
    public float? ValueMax { get; init; }

    public float? SecondValue { get; private set; }

    public string? LocalizedValue { get; }

    public string? SecondLocalizedValue { get; init; }

    /// <summary>A term in place of the description's format of the whole row.</summary>
    public string? CustomNameValueFormat { get; init; }

    /// <summary>Asks for a line below the row.</summary>
    public bool ForceSeparate { get; init; }

    /// <summary>
    /// An empty icon falls back to that of the kind, so a row can't use an empty string to hide it.
    /// </summary>
    public string Icon { get => field.Length > 0 ? field : description.Sprite; init; } = "";

    public string ValueIcon { get => field.Length > 0 ? field : description.ValueIcon; init; } = "";

    public string Type => RowType;

    public int SortingOrder => description.SortingOrder;

    public TooltipStatPropertyType StatType => description.TooltipType;

    /// <summary>
    /// Only null means none: a second value of 0 still counts and is passed to the row's format.
    /// </summary>
    public bool HasSecondValue => SecondValue is not null || SecondLocalizedValue is not null;

    public bool ColorizeRed => description.Id == "pet_stats_total" && Value <= 0;

    /// <summary>
    /// Plain numbers can be written without a world, in the invariant culture; terms can't, so
    /// Localization throws instead.
    /// </summary>
    private IFormatProvider Numbers => _world?.Providers.Localization.NumberFormat ?? CultureInfo.InvariantCulture;

    private LocalizationProvider Localization =>
        _world?.Providers.Localization ?? throw new InvalidOperationException($"The tooltip row '{description.Id}' has no world.");

    public void SetWorld(World world) => _world = world;

    public TooltipProperty WithCustomName(string name)
    {
        _customName = name;
        return this;
    }

    /// <summary>Gives the row a tooltip of its own.</summary>
    public TooltipProperty AddTooltip(ITooltipModel model)
    {
        _tooltipModel = model;
        return this;
    }

    /// <summary>
    /// A tooltip given by AddTooltip wins. Otherwise one is built anew on each call, if the kind
    /// has both header and description and the world is set.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _tooltipModel
        ?? (_world is not null && description is { TooltipHeader.Length: > 0, TooltipDescription.Length: > 0 }
            ? description.GetTooltipModel(_world)
            : null);

    /// <summary>
    /// A custom name is returned as it is, so it must be translated already. Without a world the
    /// kind's name comes back as the bare term.
    /// </summary>
    public string GetDisplayName()
    {
        if (!string.IsNullOrEmpty(_customName))
            return _customName;
        return description.Name.Length == 0 || _world is null ? description.Name : Translate(description.Name);
    }

    /// <summary>The whole row as one text.</summary>
    public string FormatNameValue(bool bold, bool colorize)
    {
        var term = string.IsNullOrEmpty(CustomNameValueFormat) ? description.NameValueFormat : CustomNameValueFormat;
        // With neither a format nor a name the value stands alone, and the caller's bold and
        // colour are ignored.
        if (term.Length == 0 && description.Name.Length == 0)
            return FormatValue(bold: false, colorize: false, withDiff: true);

        var text = FormatValue(bold, colorize, withDiff: true);
        // Without a format the name and the value are joined by a space, in swapped order for
        // right-to-left languages.
        if (term.Length == 0)
            return (Localization.IsRight2Left ? "{1} {0}" : "{0} {1}").SafeFormat(Translate(description.Name), text);
        return HasSecondValue ? Translate(term).SafeFormat(text, FormatSecondValue(bold, colorize)) : Translate(term).SafeFormat(text);
    }

    public string FormatValue(bool bold, bool colorize, bool withDiff)
    {
        // A ready text skips the unit and the difference.
        if (!string.IsNullOrEmpty(LocalizedValue))
            return ColorizeValue(LocalizedValue, bold, colorize);

        // Shares of 0.1 and 0.25 give "10-25" for a percent kind. A time kind writes only Value
        // and ignores the maximum.
        object number = ValueMax is { } max ? $"{Write(Scale(Value))}-{Write(Scale(max))}" : Scale(Value);
        var text = description.IsTime ? Localization.ParsTime(Scale(Value), isShort: false) : WithUnit(number);
        // The unit is added before the colour and the difference after it, so the tags enclose the
        // unit but not the difference.
        text = ColorizeValue(text, bold, colorize);
        return withDiff ? FormatDiff(text) : text;
    }

    public string FormatSecondValue(bool bold, bool colorize)
    {
        if (!HasSecondValue)
            return "";

        // The second value isn't scaled for percent kinds, so callers must give it in the units to
        // be shown. The unit is put around the coloured text here, and stays outside the tags.
        var plain = string.IsNullOrEmpty(SecondLocalizedValue) ? Write(SecondValue ?? 0) : SecondLocalizedValue;
        var text = WithUnit(ColorizeValue(plain, bold, colorize));
        return _secondValueDiff != 0 && description.SecondDiffFormat.Length > 0
            ? Translate(description.SecondDiffFormat).SafeFormatIn(Numbers, text, _secondValueDiff)
            : text;
    }

    public string ColorizeValue(string text, bool bold, bool colorize)
    {
        if (colorize)
            text = (ColorizeRed ? ColorizeRedFormat : ColorizeFormat).SafeFormat(text);
        return bold ? $"<b>{text}</b>" : text;
    }

    public string FormatDiff(string text) => _valueDiff == 0 || description.DiffFormat.Length == 0
        ? text
        : Translate(description.DiffFormat).SafeFormatIn(Numbers, text, description.IsPercent ? _valueDiff * 100 : _valueDiff);

    /// <summary>
    /// The fields of the other row choose the test: its custom format first, then its name, then
    /// its format of the whole row. With none of them the rows don't match, even if they are of one
    /// kind.
    /// </summary>
    public bool LooksEqual(ITooltipProperty? other)
    {
        if (other is not TooltipProperty row || row.StatType != StatType)
            return false;
        if (!string.IsNullOrEmpty(row.CustomNameValueFormat))
            return row.CustomNameValueFormat == CustomNameValueFormat && row.SecondLocalizedValue == SecondLocalizedValue;
        if (row.Description.Name.Length > 0)
            return row.Description.Name == description.Name;
        return row.Description.NameValueFormat.Length > 0 && row.Description.NameValueFormat == description.NameValueFormat;
    }

    /// <summary>
    /// Positive when this row is larger: 30 against 25 gives 5. A missing second value counts as 0,
    /// ValueMax plays no part, and other types of row leave the differences as they were.
    /// </summary>
    public void CalculateDiff(ITooltipProperty other)
    {
        if (other is TooltipProperty row)
            (_valueDiff, _secondValueDiff) = (Value - row.Value, (SecondValue ?? 0) - (row.SecondValue ?? 0));
    }

    /// <summary>
    /// Compares the kind's id alone, whereas LooksEqual can match different kinds that share a
    /// name.
    /// </summary>
    public virtual bool IsPropertyEqual(TooltipProperty other) => description.Id == other.Description.Id;

    /// <summary>Adds the values of a row of the same kind from another source.</summary>
    public void Merge(TooltipProperty other)
    {
        Value += other.Value;
        // Adding to null gives null, so a row without a second value doesn't gain one from the
        // other.
        SecondValue += other.SecondValue ?? 0;
    }

    private string Write(float number) => number.ToString(Numbers);

    /// <summary>
    /// Rounds percent kinds to whole hundredths, with halves going to the even number: 0.125
    /// becomes 12. Other values keep their fraction.
    /// </summary>
    private float Scale(float number) => description.IsPercent ? MathF.Round(number * 100) : number;

    private string WithUnit(object value) =>
        (description.ValueFormat.Length > 0 ? Translate(description.ValueFormat) : "{0}").SafeFormatIn(Numbers, value);

    private string Translate(string term) => Localization.GetTermTranslation(term);
}
