/*
 * Shows the heading of one element and a list of its abilities, and passes clicks on them upwards.
 * OnInit must run before Show, as it creates the list that Show fills. The panel keeps no
 * selection of its own: a click only raises Selected, and the new mark appears when Show is called
 * with that ability.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>The abilities of one element.</summary>
public sealed class MasteryAbilityTreeElementPanel : HudPart, ISelectableUiElement<MasteryAbilityDescription>
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Image _glow;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private MasteryAbilityTreeAbilityItemController _itemPrefab;

    private SelectableUiList<MasteryAbilityTreeAbilityItemController, MasteryAbilityDescription> _abilityItems = null!;

    public event Action<MasteryAbilityDescription>? Selected;

    public void Show(ElementDescription element, List<MasteryAbilityDescription> abilities, MasteryAbilityDescription? selected)
    {
        _icon.SetSprite(element.IconRhombus);
        _name.Term = element.Name;
        _glow.SetColorWithSaveAlpha(element.Color.AsColor());
        // The selected ability may be null or belong to another element; then no item matches and
        // none is marked.
        _abilityItems.Fill(abilities, (item, ability) => item.Show(ability, element, ability == selected));
    }

    protected override void OnInit()
    {
        _abilityItems = new(_itemPrefab, _itemsRoot, Manager);
        // Selected is read at the time of the click, so listeners added after OnInit are reached
        // too, and having none does no harm.
        Listen(_abilityItems, nameof(_abilityItems.Selected), (MasteryAbilityDescription ability) => Selected?.Invoke(ability));
    }

    protected override void OnDispose() => _abilityItems.Dispose();
}
