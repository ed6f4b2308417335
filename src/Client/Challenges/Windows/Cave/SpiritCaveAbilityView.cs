/*
 * Fills a card with one ability and reports clicks on it to whoever listens to OnClick. Init has
 * to run before Show, because Show reads the running world through the manager stored there. Show
 * sets the contents at once and leaves the card highlighted; the overload with a delay does the
 * same and then starts the Appear routine, which reveals the card with a sound and a clip.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>A card that shows an ability at the level which the player would reach by taking it.</summary>
public sealed class SpiritCaveAbilityView : ControllerBase
{
    /// <summary>Seconds between the sound and the animation.</summary>
    private const float SoundLead = 0.4f;

    /// <summary>
    /// Opacity and icon scale of a card without highlight; with it, both are 1.
    /// </summary>
    private const float DimmedAlpha = 0.3f, DimmedScale = 0.9f;

    [Authored] private Button _button;
    [Authored] private SpiritCaveAbilityIcon _icon;
    [Authored] private Text _name;
    [Authored] private Text _rarityText;
    [Authored] private Text _description;
    [Authored] private SceneObject _improveTextGo;
    [Authored] private SpiritCaveAbilityIcon _improveAbilityIcon;
    [Authored] private Text _improveAbilityText;

    /// <summary>Around the card's content, since the animation fades the card itself.</summary>
    [Authored] private CanvasGroup _canvasGroup;

    /// <summary>Has the clip "appear".</summary>
    [Authored] private UiAnimator _appearAnimation;

    private GameManager _manager = null!;

    public event Action<SpiritCaveAbilityDescription>? OnClick;

    [NotAuthored] public SpiritCaveAbilityDescription? Ability { get; private set; }

    public void Init(GameManager manager)
    {
        _manager = manager;
        // Ability is read at the time of the click, so this one listener serves whichever ability
        // was shown last.
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke(Ability!));
    }

    public void Show(SpiritCaveAbilityDescription ability)
    {
        var world = _manager.RunningWorld;
        // One level above the player's own, capped at the maximum: with a maximum of 5, level 0
        // gives 1, 3 gives 4, and 5 stays 5.
        var level = Math.Min(world.Player.SpiritCaveModel.Abilities.Get(ability.Id).Level + 1, ability.MaxLevel);
        var (cave, rarity) = (world.References.SpiritCave, ability.GetRarity(level));
        var tint = cave.RarityColorTint[rarity];
        Ability = ability;
        _icon.Setup(ability, level);
        _name.Term = ability.Name;
        (_rarityText.Term, _rarityText.Color) = (cave.RarityLocalize[rarity], new Color(tint.X, tint.Y, tint.Z));
        _description.SetLocalizedText(ability.GetDescriptionText(level, world));
        // Level 1 has no level below it to compare with, so the improvement block appears from
        // level 2 on, with the icon of the level before.
        _improveTextGo.SetActive(level > 1);
        if (level > 1)
        {
            _improveAbilityIcon.Setup(ability, level - 1);
            _improveAbilityText.SetLocalizedText(ability.GetShortUpgradedDescriptionText(level, world));
        }

        // Undoes any dimming left from an earlier use of the card.
        SetHighlight(true);
    }

    /// <param name="ability">What it shows.</param>
    /// <param name="appearDelay">Seconds for which it stays unseen.</param>
    public void Show(SpiritCaveAbilityDescription ability, float appearDelay)
    {
        Show(ability);
        Run(Appear(appearDelay));
    }

    public void SetHighlight(bool highlight)
    {
        _canvasGroup.Alpha = highlight ? 1 : DimmedAlpha;
        _icon.Transform.LocalScale = new Vector3(highlight ? 1 : DimmedScale);
        _icon.SetGlowActive(highlight);
    }

    /// <summary>
    /// Holds the clip at its start, so that the filled card isn't seen during the delay. With a
    /// delay of 1 the sound comes after 1 second and the animation after 1.4.
    /// </summary>
    private IEnumerator Appear(float delay)
    {
        _appearAnimation.Sample("appear", 0);
        yield return Wait.Seconds(delay);
        _manager.SoundManager.PlaySound(UiSounds.SpiritCave.AbilityAppear, immediate: true);
        yield return Wait.Seconds(SoundLead);
        _appearAnimation.Play("appear");
    }
}
