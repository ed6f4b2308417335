/*
 * Fills one row with a property's icon, name and value, and in a comparison puts the old value
 * before the new one. Setup chooses the texts; CheckWidth then waits for the layout and decides
 * whether the name has to scroll.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using System.Collections;

namespace Murvel.Client.Home;

/// <summary>One property of a building, and what it will become.</summary>
public sealed class BonusDescriptionItemController : ControllerBase, IInstantiableUiElement
{
    /// <summary>Seconds until the row has its place.</summary>
    private const float LayoutTime = 0.1f;

    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private TextAnimScroll _textAnimScroll;
    [Authored] private Text _value;
    [Authored] private SceneObject _next;
    [Authored] private Text _nextValue;

    public void Setup(TooltipProperty property, TooltipProperty? prevProperty, bool isUpgrade)
    {
        var crop = property as FieldStatTooltipProperty;
        // In an upgrade a crop's stat is compared only if it had a value before. Any other
        // property always is, and one that is new goes from "0" to its value.
        var isCompared = isUpgrade && (crop is null || prevProperty is not null);
        var value = BonusDescriptionsListController.TextOf(property);
        _icon.ShowSprite(property.Icon);
        _name.SetLocalizedText(crop?.StatDiffFormatValue.ToLocalized() ?? property.GetDisplayName());
        _value.SetLocalizedText(!isCompared ? value : prevProperty is null ? "0" : BonusDescriptionsListController.TextOf(prevProperty));
        _next.SetActive(isCompared);
        _nextValue.SetLocalizedText(isCompared ? value : "");
        // An inactive row is not measured here but by OnEnable, once it is shown.
        if (Owner.ActiveInTree)
            Run(CheckWidth());
    }

    protected override void OnEnable() => Run(CheckWidth());

    private IEnumerator CheckWidth()
    {
        yield return Wait.RealSeconds(LayoutTime);
        // The name may take half of the parent's width: in a parent 400 wide, a name of more than
        // 200 scrolls.
        _textAnimScroll.Enabled = ((Rect)Transform).ParentRect!.Size.X / 2 < _name.PreferredSize.X;
    }
}
