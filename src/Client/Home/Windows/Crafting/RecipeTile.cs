using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Story;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>How a recipe looks in a grid.</summary>
/// <param name="Name">Ready to be shown, as the text of the lock is.</param>
public readonly record struct RecipeTileLook(string Icon, string Name, int Tier, Rarity Rarity)
{
    /// <summary>Shown from 2 on.</summary>
    public int Count { get; init; }

    public bool IsNew { get; init; }

    public bool IsAvailable { get; init; }

    /// <summary>Null for a recipe that isn't locked.</summary>
    public string? Lock { get; init; }

    /// <summary>It has the badge of a technology.</summary>
    public bool IsTechnology { get; init; }

    /// <summary>Only its outline is shown, and it can't be selected.</summary>
    public bool IsSecret { get; init; }

    public string ClickSound { get; init; } = UiSounds.Click;
}

/// <summary>One recipe in a grid. A click or the focus selects it.</summary>
public sealed class RecipeTile : ControllerBase, ISelectHandler
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _nameLabel;
    [Authored] private Text _tierLabel;
    [Authored] private Text _quantityText;
    [Authored] private CellRarityController _rarity;
    [Authored] private SceneObject _newBadge;
    [Authored] private Image _technologyBadge;
    [Authored] private SceneObject _lockedPanel;
    [Authored] private Image _lockIcon;
    [Authored] private Text _lockedText;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private TutorialUiHighlight _tutorialUiHighlight;
    [Authored] private Color _defaultColor;
    [Authored] private Color _selectionColor;
    [Authored] private Color _unavailableColor;
    [Authored] private float _unavailableIconAlpha = 0.5f;

    private bool _isSecret;
    private string _clickSound = "";

    public event Action<RecipeDescription>? OnSelected;

    [NotAuthored]
    public RecipeDescription? Recipe { get; private set; }

    public TutorialUiHighlight TutorialUiHighlight => _tutorialUiHighlight;

    public void Show(RecipeDescription recipe, RecipeTileLook look, bool isSelected)
    {
        (Recipe, _isSecret, _clickSound) = (recipe, look.IsSecret, look.ClickSound);
        _icon.SetSprite(look.Icon);
        _icon.Color = look.IsSecret ? Color.Black.WithAlpha(0.6f) : Color.White.WithAlpha(look.IsAvailable ? 1 : _unavailableIconAlpha);
        _nameLabel.SetLocalizedText(look.Name);
        _nameLabel.Color = _tierLabel.Color = _quantityText.Color =
            !look.IsAvailable ? _unavailableColor : isSelected ? _selectionColor : _defaultColor;
        _tierLabel.SetLocalizedText(look.Tier > 0 ? "ui_craft_tile_tier".ToLocalized(look.Tier) : "");
        _quantityText.Value = look.Count > 1 ? look.Count.ToStringLookup() : "";
        _rarity.Setup(look.Rarity);
        _newBadge.SetActive(look.IsNew);
        _technologyBadge.Owner.SetActive(look.IsTechnology);
        _technologyBadge.SetAlpha(look.IsAvailable ? 0.7f : 0.5f);
        _lockedPanel.SetActive(look.Lock is not null);
        _lockIcon.Color = look.IsSecret ? _defaultColor : _selectionColor;
        _lockedText.SetLocalizedText(look.Lock ?? "");
        _selectionFrame.SetActive(isSelected);
    }

    /// <summary>Whoever only scrolls the list chooses nothing, although the selection leaves the tile that goes out of sight.</summary>
    public void OnSelect()
    {
        if (GamepadManager.Instance is { GamepadNavigation.IsMoving: true })
            Choose();
    }

    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), () =>
    {
        if (!_isSecret)
            GameManager.Instance?.SoundManager.PlaySound(_clickSound);
        Choose();
    });

    private void Choose()
    {
        if (Recipe is not null && !_isSecret)
            OnSelected?.Invoke(Recipe);
    }
}
