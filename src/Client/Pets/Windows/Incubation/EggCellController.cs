/*
 * Draws one egg recipe for a given incubator and reports when the player chooses it. Show works
 * out how many tiers the building falls short and whether the egg can be hatched now, and the
 * colours, lock, rarity and blocking follow from these two. A click or a move by keys raises
 * Selected with the recipe from the last Show, so Show has to come before either.
 * EggItemsGridAdapter fills these cells.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Pets;

/// <summary>One kind of egg, and whether this incubator can hatch it now. One that is far beyond it can't be chosen.</summary>
public sealed class EggCellController : HudPart, ISelectableUiElement<RecipeDescription>, ISelectHandler
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Image _lockIcon;
    [Authored] private Text _nameLabel;
    [Authored] private Text _tierLabel;
    [Authored] private Text _quantityText;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _backgroundNotAvailable;
    [Authored] private CellRarityController _rarity;
    [Authored] private Color _defaultColor;
    [Authored] private Color _selectionColor;
    [Authored] private Color _unavailableColor;
    [Authored] private float _unavailableIconAlpha = 0.35f;

    /// <summary>Leaves only the outline of an egg that is far beyond the incubator.</summary>
    [Authored] private Color _farColor;

    public event Action<RecipeDescription>? Selected;

    [Authored] public TutorialUiHighlight TutorialUiHighlight { get; private set; }

    [NotAuthored]
    public RecipeDescription RecipeDescription { get; private set; } = null!;

    public void Show(WorkbenchBuildingModel building, RecipeDescription recipe, bool isSelected)
    {
        var egg = References.InventoryStacks[recipe.ResultId];
        var count = Player.Pets.PetIncubator.GetEggsCount(egg.Id);
        // For an incubator of tier 3, a recipe of tier 3 gives 0 and is within reach, tier 4 gives
        // 1 and is locked but can be chosen, tier 5 gives 2 and is far. A negative recipe tier
        // would look reachable after the subtraction, so it becomes the largest number and counts
        // as far.
        var tiersShort = recipe.ProducedAtWorkbenchTier < 0 ? int.MaxValue : recipe.ProducedAtWorkbenchTier - building.Description.Tier;
        RecipeDescription = recipe;
        // This decides how the cell looks, not whether it can be chosen: an egg that the player
        // has none of is dimmed, yet its button stays open.
        var isAvailable = count > 0 && tiersShort <= 0 && !building.IsBroken && !building.IsUnderConstruction()
            && Player.Recipes.CanCraft(recipe);

        _icon.SetSprite(egg.Sprite);
        // The far colour wins over dimming, so a far egg looks the same whether the player has any
        // or not.
        _icon.Color = tiersShort > 1 ? _farColor : Color.White with { A = isAvailable ? 1 : _unavailableIconAlpha };
        _nameLabel.SetLocalizedText(egg.PetEggDescription is { } kind
            ? "mur_egg_name".ToLocalized(kind.Size.ToLocalized(), (kind.GetElement()?.Name ?? "").ToLocalized())
            : egg.GetName(Player.BattlepassLevel).ToLocalized());
        _tierLabel.SetLocalizedText("ui_tooltip_tier".ToLocalized(egg.GetTier(Player.BattlepassLevel)));
        // Counts of 0 and 1 both leave the text empty; 0 can be told by the dimmed cell, and 2 is
        // the first number shown.
        _quantityText.Value = count > 1 ? count.ToStringLookup() : "";
        // A far egg doesn't give away its real rarity.
        _rarity.Setup(tiersShort > 1 ? Rarity.Unknown : egg.GetRarity(Player.BattlepassLevel));
        // Being unavailable outranks being selected, so a selected egg that can't be hatched keeps
        // the unavailable colour and is told by its frame.
        _nameLabel.Color = _tierLabel.Color = _quantityText.Color =
            !isAvailable ? _unavailableColor : isSelected ? _selectionColor : _defaultColor;
        _lockIcon.Owner.SetActive(tiersShort > 0);
        _lockIcon.Color = tiersShort > 1 ? _defaultColor : _selectionColor;
        _backgroundNotAvailable.SetActive(!isAvailable);
        _selectionFrame.SetActive(isSelected && recipe.ProducedAtWorkbenchTier >= 0);
        _button.SetBlocked(tiersShort > 1 ? "ui_incubator_egg_far".ToLocalized() : null);
    }

    /// <summary>Keys choose an egg by moving onto it.</summary>
    public void OnSelect()
    {
        // Focus can also be set from code, as EggItemsGridAdapter.FocusSelected does. Asking for a
        // move in progress keeps that from counting as the player's choice.
        if (Manager.GamepadManager.GamepadNavigation.IsMoving && _button.Interactable)
            Selected?.Invoke(RecipeDescription);
    }

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), OnClick);

    private void OnClick()
    {
        Manager.SoundManager.PlayClickSound();
        Selected?.Invoke(RecipeDescription);
    }
}
