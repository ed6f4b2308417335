/*
 * Presents the rolled abilities as cards and remembers the one picked. Init connects the cards,
 * Show deals an offer, and a click passes through SelectAbility, which marks the card and reveals
 * the button. The owner reads SelectedItem when the player confirms. Hide clears the choice, so it
 * has to run between two offers.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>The offer, whose cards appear one after the other, below the abilities that are learned already.</summary>
public sealed class SpiritCaveAbilityChoiceController : ControllerBase
{
    /// <summary>Seconds before the first card, and from each to the next.</summary>
    [Authored] private float _abilityAppearBetweenDelay = 0.3f;

    [Authored] private SpiritCaveAbilityIconsController _selfAbilities;
    [Authored] private SpiritCaveAbilityView[] _items;
    [Authored] private SceneObject _infoPanel;
    [Authored] private SceneObject _buttonPanel;

    private GameManager _manager = null!;

    /// <summary>
    /// Null until a card is clicked, and again after Hide.
    /// </summary>
    [NotAuthored] public SpiritCaveAbilityDescription? SelectedItem { get; private set; }

    /// <summary>
    /// Meant to run once, since each call adds another listener to each card.
    /// </summary>
    public void Init(GameManager manager)
    {
        _manager = manager;
        foreach (var item in _items)
        {
            item.Init(manager);
            Listen(item, nameof(item.OnClick), SelectAbility);
        }
    }

    public void Show(List<SpiritCaveAbilityDescription> rolledAbilities)
    {
        Owner.SetActive(true);
        _selfAbilities.Show(_manager.RunningPlayer.SpiritCaveModel);
        for (var i = 0; i < _items.Length; i++)
        {
            _items[i].Owner.SetActive(i < rolledAbilities.Count);
            // The delay grows with the position: at 0.3 the cards come after 0.3, 0.6 and 0.9
            // seconds. Abilities beyond the number of cards are not shown.
            if (i < rolledAbilities.Count)
                _items[i].Show(rolledAbilities[i], _abilityAppearBetweenDelay * (i + 1));
        }

        // With nothing to choose, the button is there at once; otherwise it waits for a click on a
        // card.
        SetActiveButton(rolledAbilities.Count == 0);
    }

    public void Hide()
    {
        SelectedItem = null;
        Owner.SetActive(false);
    }

    private void SelectAbility(SpiritCaveAbilityDescription ability)
    {
        SelectedItem = ability;
        _manager.SoundManager.PlayClickSound();
        // All cards are visited, so the mark on an earlier choice is taken off.
        foreach (var item in _items)
            item.SetHighlight(item.Ability == ability);
        SetActiveButton(true);
    }

    /// <summary>
    /// The hint and the button exclude each other: one is shown exactly when the other is not.
    /// </summary>
    private void SetActiveButton(bool active)
    {
        _buttonPanel.SetActive(active);
        _infoPanel.SetActive(!active);
    }
}
