/*
 * Draws one ability as a clickable item and reports a click with the ability it showed last. Show
 * may be called again with another ability, and then overwrites both the picture and what a click
 * reports. The item doesn't mark itself as selected: its listener has to call Show again with
 * isSelected set.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>An ability with what it brings now. It is dimmed while its next level can't be paid.</summary>
public sealed class MasteryAbilityTreeAbilityItemController : HudPart, ISelectableUiElement<MasteryAbilityDescription>
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _nameLabel;
    [Authored] private Text _valueLabel;
    [Authored] private Image _levelRing;
    [Authored] private SceneObject _selectionFrame;

    public event Action<MasteryAbilityDescription>? Selected;

    [NotAuthored]
    public MasteryAbilityDescription AbilityDescription { get; private set; } = null!;

    public void Show(MasteryAbilityDescription ability, ElementDescription element, bool isSelected)
    {
        var model = Player.MasteryAbilities;
        (AbilityDescription, _nameLabel.Term, _valueLabel.Value) = (ability, ability.Name, model.GetAbilityDisplayValue(ability));
        _icon.SetSprite(ability.Sprite);
        // A maxed ability has its own check because it has no next level to pay for, and would
        // otherwise look like one that is out of reach.
        _icon.SetAlpha(isSelected || model.CanLevelUpAbility(ability) || model.IsAbilityMaxed(ability) ? 1 : 0.5f);
        _levelRing.Color = element.Color.AsColor();
        // The cast comes before the division: level 3 of 10 fills 0.3 of the ring, where whole
        // numbers would give 0 until the last level.
        _levelRing.FillAmount = (float)model.GetAbilityLevel(ability) / References.MasteringSystem.MaxAbilityLevel.Level;
        _selectionFrame.SetActive(isSelected);
    }

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), OnClick);

    private void OnClick()
    {
        Manager.SoundManager.PlayClickSound();
        Selected?.Invoke(AbilityDescription);
    }
}
