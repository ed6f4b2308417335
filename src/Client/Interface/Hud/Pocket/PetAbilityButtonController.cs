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

/// <summary>
/// Shows how far the ability of the pet that is out has charged, and casts it. At home, all but the slip stays away until there is somebody
/// to fight, and so does the slip everywhere while no pet is out.
/// </summary>
public sealed class PetAbilityButtonController : BattleHudPart
{
    private const string KnownForm = "hud_known_form";

    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Image _shade;
    [Authored] private Image _readyFrame;
    [Authored] private Text _caption;

    /// <summary>One of them shows, and presses the button. Each keeps its meaning while the button shows the other ability.</summary>
    [Authored] private SceneObject _abilityKey;
    [Authored] private SceneObject _dodgeKey;

    /// <summary>For as long as the player has the murvel's form.</summary>
    [Authored] private Text _secondsLeft;

    private int _shownSeconds = -1;
    private MurvelAbilityModel? _shown;

    /// <summary>What the player is told of the murvel's form once the fight is over.</summary>
    private (string Text, string Icon)? _formNews;

    private PetAbilityCaster Caster => Battle.PetController.Abilities;

    public bool TryDodge() => TryCast(Caster.Slip);

    /// <summary>The pet's own ability, while the button shows the dodge.</summary>
    public bool TryCastOwn() =>
        _dodgeKey.ActiveSelf && Player.Pets.Pets.SpawnedPet?.MurvelAbility is { Description: not SlipMurvelAbilityDescription } own && TryCast(own);

    protected override void OnInit()
    {
        Listen(Player.Pets.Pets, nameof(PetsModel.SpawnedPetChanged), ShowAbility);
        Listen(Targets, nameof(PlayerTargetDetection.OnEnemyVisionChange), (GameCharacterController? _) => ShowAbility());
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), ShowAbility);
        Listen(Player, nameof(Player.OnCombatStateChanged), (bool _) => TellOfForm());
        Listen(_button, nameof(Button.Clicked), OnPressed);
        Show(null);
    }

    protected override void OnUpdate()
    {
        if (!IsInited || !Battle.IsPlaying)
            return;
        var ability = Caster.Ability;
        if (ability != _shown)
            Show(ability);
        if (ability is null)
            return;
        var missing = ability.Description is SlipMurvelAbilityDescription ? 0 : 1 - ability.EnergyNormalized;
        _shade.FillAmount = (float)Math.Max(missing, ability.CooldownNormalized);
        _readyFrame.Enabled = Caster.CanCast;
        ShowSeconds(ability.IsActive ? (int)Math.Ceiling(ability.EnergyNormalized * ability.Description.DurationSeconds) : 0);
    }

    private void ShowSeconds(int seconds)
    {
        if (seconds == _shownSeconds)
            return;
        _shownSeconds = seconds;
        _secondsLeft.Owner.SetActive(seconds > 0);
        _secondsLeft.SetNumber(seconds);
    }

    /// <summary>The scene's pets, and with them the caster, come after the HUD.</summary>
    private void ShowAbility()
    {
        if (Battle.IsPlaying)
            Show(Caster.Ability);
    }

    private void Show(MurvelAbilityModel? ability)
    {
        _shown = ability;
        _icon.Sprite = SpriteOf(ability?.Description.Icon);
        var isSlip = ability?.Description is SlipMurvelAbilityDescription;
        _caption.Term = ability?.Description switch
        {
            SlipMurvelAbilityDescription => "ui_hud_ability_slip",
            HealMurvelAbilityDescription => "ui_hud_ability_heal",
            TransformMurvelAbilityDescription => "ui_hud_ability_transform",
            _ => "ui_hud_ability_strike",
        };
        _abilityKey.SetActive(!isSlip);
        _dodgeKey.SetActive(isSlip);
        var isOut = Player.Pets.Pets.SpawnedPet is not null;
        SetWanted(ability is not null
            && ((isOut && (!Battle.IsHome || isSlip || ability.IsBusy)) || Player.Invasion.IsUnderAttack || Targets.EnemyTarget is not null));
    }

    private void OnPressed()
    {
        if (Caster.LacksTarget)
            Refuse("ui_hud_ability_nobody");
        else if (!TryCast(_shown) && !IsHeroHeld && !IsHeroBusy && _shown is { IsBusy: false })
            Refuse("ui_hud_ability_not_ready");
    }

    private bool TryCast(MurvelAbilityModel? ability)
    {
        if (IsHeroHeld || IsHeroBusy || !Caster.TryCast(ability))
            return false;
        NoteForm();
        TellOfForm();
        return true;
    }

    /// <summary>Whoever takes their murvel's form for the first time is told what has become of them.</summary>
    private void NoteForm()
    {
        if (Player.Pets.Pets.SpawnedPet is { MurvelAbility: { IsBusy: true, Description: var ability }, CharacterModel: var pet }
            && Stage.Preferences.GetInt(KnownForm) == 0)
            _formNews = ("ui_hud_ability_form".ToLocalized(pet.LocalizedName), ability.Icon);
    }

    /// <summary>Nobody reads in the middle of a fight.</summary>
    private void TellOfForm()
    {
        if (_formNews is not { } news || Player.IsCombatState())
            return;
        _formNews = null;
        Stage.Preferences.Set(KnownForm, 1);
        Stage.Preferences.Save();
        BattleUi.ShowHudNotify(news.Text, BattleUiNotifyHudType.Success, news.Icon);
    }
}
