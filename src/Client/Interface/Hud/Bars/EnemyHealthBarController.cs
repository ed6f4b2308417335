/*
 * Draws one creature's bar. Attach fills everything at once, OnUpdate then polls health and
 * animates changes, and Detach hides the bar; Character is null in between, and the event handlers
 * check it because they can fire while nothing is shown. Name and health text share one
 * StringBuilder, so each method clears it, fills it and hands it over before the other runs.
 * OnInit has to come before the first Attach, as it creates the bar and stars and records the
 * authored width and colour.
 */
using System.Text;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A creature at the top of the screen: its name, level, kind and health, and the chance to catch it.</summary>
public sealed class EnemyHealthBarController : BattleHudPart
{
    /// <summary>
    /// Shared by ShowName and ShowHealth; nothing may be kept in it between calls.
    /// </summary>
    private readonly StringBuilder _text = new(64);

    /// <summary>As wide as its creature is important.</summary>
    [Authored] private Rect _viewTransform;
    [Authored] private AvatarTitleController _titleController;
    [Authored] private Text _characterNameLabel;
    [Authored] private Color _nameColor;
    [Authored] private Color _shinyNameColor;
    [Authored] private Image _genderIcon;
    [Authored] private Image _fightClassIcon;
    [Authored] private Image _elementIcon;
    [Authored] private Text _healthAmountLabel;
    [Authored] private Image _bar;
    [Authored] private Image _barBack;

    /// <summary>Sets off the bars of special enemies.</summary>
    [Authored] private SceneObject _specialBarObject;
    [Authored] private Color _specialColor;
    [Authored] private Color _damageColor;
    [Authored] private Color _healColor;
    [Authored] private LevelHealthBarHudWidget _level;
    [Authored] private CatchChanceView _catchChance;
    [Authored] private SceneObject _starsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;

    private TrailingBar _layers = null!;
    private MurvelRankStarsViewController _stars = null!;
    private Color _plainColor;
    private float _initialWidth;

    /// <summary>None while the bar is hidden.</summary>
    [NotAuthored]
    public CharacterModel? Character { get; private set; }

    public void Attach(CharacterModel character)
    {
        Character = character;
        var (view, avatar) = (character.AvatarView, character.AvatarDescription);
        Owner.SetActive(true);
        // Scaled from the authored width, not the current one: at 400 and a scale of 1.5 each
        // Attach gives 600, where scaling the current width would give 900 the second time.
        _viewTransform.SizeDelta = _viewTransform.SizeDelta with { X = _initialWidth * view.HpBarScale };
        _specialBarObject.SetActive(view.UseSpecialHpBar);
        // The special colour wins over the creature's own, and that over the authored one, which
        // is restored here after a coloured creature.
        _bar.Color = view.UseSpecialHpBar
            ? _specialColor
            : view.ColorHpBar is { } own ? new Color(own.X, own.Y, own.Z, own.W) : _plainColor;
        // Set directly, so that the bar doesn't slide from the previous creature's health.
        _layers.Set(ShareOf(character));
        _level.UpdateView(character, Player);
        _genderIcon.ShowSprite(character.Customization.Gender.GetIcon());
        _elementIcon.ShowSprite(avatar.Element?.IconRhombus);
        _fightClassIcon.ShowSprite(avatar.FightClass?.Sprite);
        _starsRoot.SetActive(avatar.Ranks is not null);
        _stars.SetRank(character);
        ShowName();
        // Needed here because OnUpdate redraws the text only when the share differs from the
        // target, which was just set. It refreshes the catch chance too.
        ShowHealth(character);
    }

    public void Detach()
    {
        Character = null;
        Owner.SetActive(false);
    }

    protected override void OnInit()
    {
        _layers = new TrailingBar(_bar, _barBack, _damageColor, _healColor);
        _stars = new MurvelRankStarsViewController(Manager, _starsRoot, _rankStarPrefab);
        (_initialWidth, _plainColor) = (_viewTransform.SizeDelta.X, _bar.Color);
        // A change of language rebuilds the name and title at once, as nothing polls them.
        Listen(typeof(Translator), nameof(Translator.OnLocalize), ShowName);
        // The chance depends on the ball in hand, so a change of equipment refreshes it even if
        // health stays the same.
        Listen(Hero.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => UpdateCatchChance());
        // Keeps the bar hidden until the first Attach.
        Detach();
    }

    protected override void OnDispose() => Detach();

    protected override void OnUpdate()
    {
        // Detach clears Character, so the check below ends the update for a creature that has just
        // died.
        if (Character is { IsDead: true })
            Detach();
        if (Character is not { } character)
            return;
        // Compared with the target and not with the drawn fill, so a running animation isn't
        // started again on each update.
        if (ShareOf(character) != _layers.Target)
        {
            _layers.Animate(ShareOf(character));
            ShowHealth(character);
        }
        _layers.Step(Stage.Time.Delta);
    }

    /// <summary>
    /// Negative health counts as 0, and the maximum is at least 1 to avoid dividing by zero: 30 of
    /// 120 gives 0.25, and -5 of 120 gives 0.
    /// </summary>
    private static float ShareOf(CharacterModel character) =>
        Math.Max(0, character.Stats.Health.Amount) / Math.Max(1f, character.Stats.Health.Maximum);

    private void ShowName()
    {
        if (Character is not { } character)
            return;
        _titleController.UpdateView(character);
        _text.Clear();
        AppendSprite(character.AvatarView.MobTypeIcon);
        // Without an icon the name is passed on as it is, which saves building a string.
        _characterNameLabel.SetLocalizedText(
            _text.Length == 0 ? character.LocalizedName : _text.Append(character.LocalizedName).ToString());
        _characterNameLabel.Color = character.Customization.IsShiny ? _shinyNameColor : _nameColor;
    }

    private void ShowHealth(CharacterModel character)
    {
        _text.Clear();
        AppendSprite(character.AvatarView.BossTypeIcon);
        // Clamped like the share, so a killing blow doesn't show a negative number.
        _text.Append(Math.Max(0, character.Stats.Health.Amount));
        if (character.Stats.Armor.Amount > 0)
            AppendSprite("shield");
        _healthAmountLabel.SetText(_text);
        UpdateCatchChance();
    }

    private void UpdateCatchChance()
    {
        if (Character is not null)
            _catchChance.Show(Character, Player);
    }

    private void AppendSprite(string name)
    {
        // An empty name means that there is no icon, and adds nothing.
        if (name.Length > 0)
            _text.Append("<sprite name=\"").Append(SpritesManager.GetSpriteAddress(name)).Append("\">");
    }
}
