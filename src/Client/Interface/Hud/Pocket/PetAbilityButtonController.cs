using Murvel.Client.Characters;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows how far the ability of the pet that is out has charged, and casts it.</summary>
public sealed class PetAbilityButtonController : BattleHudPart
{
    /// <summary>Of the picture and key until a press would do something: a murvel that just came out may be charged already.</summary>
    private const float FadedAlpha = 0.5f;

    [Authored] private Button _button;
    [Authored] private CanvasGroup _face;
    [Authored] private Image _icon;
    [Authored] private Image _shade;
    [Authored] private Image _readyFrame;
    [Authored] private Text _caption;

    /// <summary>For as long as the player has the murvel's form.</summary>
    [Authored] private Text _secondsLeft;

    private int _shownSeconds = -1;
    private MurvelAbilityModel? _shown;

    private PetAbilityCaster Caster => Battle.PetController.Abilities;

    private MurvelAbilityModel? Ability => Caster.Own;

    /// <summary>The murvel acts for a stunned player, too, unless it lends its form.</summary>
    private bool CanAsk =>
        !IsHeroBusy && (!IsHeroHeld || (Hero.States.Stun.Activated && Ability?.Description is not TransformMurvelAbilityDescription));

    /// <summary>Also while the button is hidden.</summary>
    public void CallUpdate()
    {
        var ability = Ability;
        if (ability != _shown)
            Show(ability);
        SetWanted(ability is not null);
        if (ability is null)
            return;
        _shade.FillAmount = (float)Math.Max(1 - ability.EnergyNormalized, ability.CooldownNormalized);
        var isReady = Caster.CanCast(ability);
        _readyFrame.Enabled = isReady;
        _face.Alpha = isReady ? 1 : FadedAlpha;
        ShowSeconds(ability.IsActive ? (int)Math.Ceiling(ability.EnergyNormalized * ability.Description.DurationSeconds) : 0);
    }

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), OnPressed);
        SetWanted(false);
    }

    private void ShowSeconds(int seconds)
    {
        if (seconds == _shownSeconds)
            return;
        _shownSeconds = seconds;
        _secondsLeft.Owner.SetActive(seconds > 0);
        _secondsLeft.SetNumber(seconds);
    }

    private void Show(MurvelAbilityModel? ability)
    {
        _shown = ability;
        _icon.Sprite = SpriteOf(ability?.Description.Icon);
        _caption.Term = ability?.Description switch
        {
            HealMurvelAbilityDescription => "ui_hud_ability_heal",
            TransformMurvelAbilityDescription => "ui_hud_ability_transform",
            _ => "ui_hud_ability_strike",
        };
    }

    private void OnPressed()
    {
        if (CanAsk && !Caster.TryCast(Ability) && _shown is { IsBusy: false })
            Refuse("ui_hud_ability_not_ready");
    }
}
