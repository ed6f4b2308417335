/*
 * Turns one element into a tab: Setup stores the page to lead to, a click raises Selected with
 * that page, and Select only redraws. Until Setup has run, a click would send page 0.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Leads to the first page of an element.</summary>
public sealed class CodexBookTabItem : HudPart, ISelectableUiElement<int>
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private SceneObject _highlight;

    /// <summary>Has the key that leads there.</summary>
    [Authored] private SceneObject _chooser;

    public event Action<int>? Selected;

    [NotAuthored]
    public int PageIndex { get; private set; }

    public void Setup(ElementDescription element, int pageIndex)
    {
        (PageIndex, _name.Term) = (pageIndex, element.Name);
        _icon.SetSprite(element.IconRhombus);
    }

    /// <summary>
    /// A click doesn't come through here by itself: whoever hears Selected has to pass the new
    /// state to each tab.
    /// </summary>
    public void Select(bool value)
    {
        _highlight.SetActive(value);
        _chooser.SetActive(!value);
    }

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(PageIndex));
}
