/*
 * Shows one stat or buff of a tooltip, or a separator line, in a view that is reused for different
 * rows. Setup sorts by the class of the property and SetupStat by its StatType; except for perks,
 * the kinds that are shown go through SetupBase. SetupBase resets the optional parts first, so
 * arrows and second values have to be set after it. ShowOnly keeps the separator, the content and
 * the large icon from being visible together.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using static Murvel.Model.Interface.TooltipStatPropertyType;

namespace Murvel.Client.Interface;

/// <summary>A row with an icon, a name and a value; or a sentence; or a large icon with its name; or just a line.</summary>
public sealed class TooltipStatPropertyController : TooltipPropertyController, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _value;
    [Authored] private Image? _valueIcon;
    [Authored] private EqualityArrows? _arrows;
    [Authored] private Text? _secondValue;
    [Authored] private SceneObject? _secondValueRoot;

    /// <summary>Shown in place of the content.</summary>
    [Authored] private SceneObject? _separator;

    [Authored] private SceneObject? _content;

    /// <summary>Shown in place of the content, too.</summary>
    [Authored] private SceneObject? _bigIconPanel;
    [Authored] private Image? _bigIcon;
    [Authored] private Text? _bigIconName;

    /// <summary>The texts keep the colours of the template.</summary>
    [Authored] private bool _noTint;

    /// <summary>
    /// Source of the row's own tooltip. It is null for a separator and for a property that is no
    /// TooltipProperty, and then there is none.
    /// </summary>
    private TooltipProperty? _property;

    public override string PropertyType => TooltipProperty.RowType;

    public ITooltipModel? GetTooltipModel() => _property?.GetTooltipModel();

    public override void Setup(ITooltipProperty property)
    {
        _property = property as TooltipProperty;
        if (property is BuffTooltipProperty buff)
            SetupBase(buff.Name, buff.Value, ItemColors.Special, ignoreSpriteColoring: false);
        else if (property is TooltipProperty row)
            SetupStat(row);
        else
            Stage.Log.Error($"Unknown tooltip property type: {property.GetType().Name}", this);
    }

    public void SetupSeparator()
    {
        // The view may have shown a stat before, whose tooltip must not stay on a mere line.
        _property = null;
        ShowOnly(_separator);
    }

    /// <summary>The icon and the ground take the colours of the kind, as on a pet's card.</summary>
    public void ShowOwnColors(TooltipPropertyDescription kind)
    {
        // Call it after Setup, which colours the icon itself and would undo this.
        _icon.Color = kind.Color.AsColor();
        Get<Image>()?.Color = kind.BgColor.AsColor();
    }

    private void SetupStat(TooltipProperty row)
    {
        switch (row.StatType)
        {
            case Common or Heal or Weapon or PermanentBonus or TemporaryBonus:
                SetupValue(row, ItemColors.Of(row.Relation));
                // Comes after SetupValue, which goes through SetupBase and so hides the arrows.
                _arrows?.UpdateRelation(row.Relation);
                break;
            case TooltipStatPropertyType.Amount or Character:
                // These kinds aren't compared, so the tint is fixed and the arrows stay hidden.
                SetupValue(row, row.StatType == Character ? ItemColors.Special : ItemColors.Same);
                break;
            case Info:
                SetupBase(row.Description.Name.ToLocalized(), "", ItemColors.Special, ignoreSpriteColoring: false, row.Icon, row.Description.ValueIcon);
                break;
            case Perk:
                // A perk skips SetupBase: it has no value or tint, and its name is formatted
                // together with its value.
                ShowOnly(_bigIconPanel);
                _bigIcon?.ShowSprite(row.Icon);
                _bigIconName?.SetLocalizedText(row.FormatNameValue(bold: true, colorize: false));
                break;
            // Takes the kinds not matched above, such as Special or RepairWorkbench. Unknown and
            // FoodStatistic match no case and leave the view as it is.
            case not (Unknown or FoodStatistic):
                var tint = row.StatType is SourceWorkbench or ItemLevel ? ItemColors.VerySpecial : ItemColors.Special;
                var isText = row.StatType == TooltipStatPropertyType.Description;
                // Name and value form one text in the name label, and the empty value hides the
                // other label. A description gets no icon; descriptions and production sources are
                // tinted even if their kind ignores colouring.
                SetupBase(
                    row.FormatNameValue(bold: true, colorize: false), "", tint,
                    row.Description.IgnoreSpriteColoring && !isText && row.StatType != ProductionSource, isText ? "" : row.Icon, row.Description.ValueIcon);
                break;
        }
    }

    private void SetupValue(TooltipProperty row, Color tint)
    {
        SetupBase(row.Description.Name.ToLocalized(), row.FormatValue(bold: true, colorize: false, withDiff: true), tint, row.Description.IgnoreSpriteColoring, row.Icon, row.ValueIcon);
        // SetupBase has just hidden the second value, so it can be shown only from here on.
        _secondValueRoot?.SetActive(row.HasSecondValue);
        _secondValue?.SetLocalizedText(row.FormatSecondValue(bold: true, colorize: false));
    }

    /// <param name="ignoreSpriteColoring">The icons keep their own colours.</param>
    private void SetupBase(string name, string value, Color tint, bool ignoreSpriteColoring, string sprite = "", string valueSprite = "")
    {
        // A reused view may still show a line or a large icon, and values of its last row, so
        // everything is set anew.
        ShowOnly(_content);
        _secondValueRoot?.SetActive(false);
        _arrows?.UpdateRelation(TooltipPropertyRelation.Same);
        _icon.ShowSprite(sprite);
        _valueIcon?.ShowSprite(valueSprite);
        _name.SetLocalizedText(name);
        _value.SetLocalizedText(value);
        _value.Owner.SetActive(value.Length > 0);
        if (!_noTint)
            _name.Color = _value.Color = tint;
        // White leaves a sprite's own colours unchanged. The value's icon follows the same choice.
        _icon.Color = ignoreSpriteColoring ? Color.White : tint;
        _valueIcon?.Color = _icon.Color;
        Owner.SetActive(true);
    }

    private void ShowOnly(SceneObject? part)
    {
        // If the template lacks the wanted part, part is null and the others are still hidden.
        foreach (var each in (ReadOnlySpan<SceneObject?>)[_separator, _content, _bigIconPanel])
            each?.SetActive(each == part);
    }
}
