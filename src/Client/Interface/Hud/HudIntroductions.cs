using System.Numerics;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>
/// Leaves buttons out of a new player's HUD until each is first of use. Then it comes with a line that says what it is for, never
/// two at a time.
/// </summary>
public sealed class HudIntroductions : BattleHudPart
{
    /// <summary>Whoever has come so far has met them all.</summary>
    public const int LastLevel = 25;

    /// <summary>Nobody comes so far without a die, whose button comes with it.</summary>
    private const int FirstDieLevel = 5;

    /// <summary>Seconds between two looks.</summary>
    private const double Period = 0.4;

    /// <summary>Seconds for which a line stays, unless the player uses the button earlier.</summary>
    private const double ReadingTime = 8;

    /// <summary>Seconds from the end of a line to the next button.</summary>
    private const double Pause = 25;

    /// <summary>Metres at which an enemy is worth sneaking past.</summary>
    private const float CreatureRange = 14;

    /// <summary>Metres within which all enemies are in the picture.</summary>
    private const float ChoiceRange = 9;

    /// <summary>Share of the health below which the player wants to know how it comes back.</summary>
    private const float Hurt = 0.75f;

    /// <summary>Blows and handfuls, in one sitting, after which gathering is work that a button may do.</summary>
    private const int HandGathered = 150;

    /// <summary>Blows at a tree or a boiler, each with a press of its own, by somebody who doesn't know that holding the key goes on.</summary>
    private const int SingleBlows = 4;

    /// <summary>The page from which on it pays to surprise somebody, and the quest that asks for it, maybe earlier.</summary>
    private const int SneakLevel = 8;
    private const string SneakQuestId = "mur_quest_story_t1_mill";

    /// <summary>The first page that asks for something in the codex.</summary>
    private const int CodexLevel = 10;

    /// <summary>So many workbenches are in sight at home.</summary>
    private const int FewBenches = 6;

    /// <summary>What is best tried out at once, on whoever the player fights.</summary>
    private static readonly string[] FightTerms = [AbilityTerm, SlipTerm, ChainTerm, CatchTerm, ChoiceTerm];

    private const string CatchTerm = "tutorial_new_catching";
    private const string AbilityTerm = "tutorial_new_ability";
    private const string SlipTerm = "tutorial_new_slip";

    private const string ChainTerm = "tutorial_new_chain";

    private const string ChoiceTerm = "tutorial_new_choice";

    private const string SneakTerm = "tutorial_new_sneak";

    private readonly List<Newcomer> _waiting = [];
    private Newcomer? _shown;
    private double _nextLook;
    private double _nextLine;
    private double _lineEnd;
    private bool _isLineSeen;
    private int _gathered;
    private int _singleBlows;

    private HudDrawer Drawer => BattleUi.Container.MainUiController.Container.Drawer;

    private PetAbilityCaster Abilities => Battle.PetController.Abilities;

    private PlayerUseBehaviors Uses => Battle.PlayerController.UseBehaviors;

    private BattleTutorialUiController Hints => BattleUi.Container.TutorialUi;

    protected override void OnInit()
    {
        if (!Manager.CheckTutorialEnabled(false) || Player.BattlepassLevel >= LastLevel || HasPlayedElsewhere())
            return;

        var (hud, pets) = (BattleUi.Container.MainUiController.Container, Player.Pets.Pets);
        Await("catch", hud.CatchBallButtonController, () => HasMurvelToCatch(isStaggering: false));
        Explain("catching", hud.CatchBallButtonController, () => HasMurvelToCatch(isStaggering: true), "catch_button", TextPosition.Left);
        Explain("ability", hud.PetAbilityButton, CanHelpInFight, "pet_ability_button", TextPosition.Top);
        Await("dodge", hud.DodgeButton, CanDodge);
        Explain("slip", hud.DodgeButton, CanDodge, "dodge_button", TextPosition.Top);
        Explain("chain", hud.AttackController, IsChaining, "attack_button", TextPosition.Left);
        Explain("choice", hud.AttackController, HasChoice, "attack_button", TextPosition.Left);
        Explain("hold", hud.UseController, () => _singleBlows >= SingleBlows && IsMining(), "use_button", TextPosition.Left);
        Explain("health", hud.HealthController, IsHurtAway, "hp_bar_player", TextPosition.Bottom);
        Await("pets", hud.PetConsoleHudButton, () => pets.AllPets.Count > (pets.CurrentPet is null ? 0 : 1));
        Await("sneak", hud.SneakController, CanSneak, "stealth_button");
        Await("auto", hud.AutoUseController, () => _gathered >= HandGathered || !Player.IsInFirstChapter, "auto_button");
        Await("put_all", hud.VipPutAllButtonController, IsBagFilling, "put_all_button");
        Await("weather", hud.WeatherHudButtonController, () => !Battle.IsHome && !Player.IsInFirstChapter, "weather", TextPosition.Left);
        Explain("zoom", hud.MinimapController, CanLookAround, "mouse_wheel", TextPosition.Top);
        Await("workshop", hud.WorkshopHudButton, HasWorkbenches);
        Await("shop", hud.ShopV2HudButton, () => Player.BattlepassLevel > 1 && Player.ShopInbox.GetNewItemsCount(isShop: true) > 0, "shop_button", TextPosition.Left);
        Await("codex", hud.CodexHudButtonController, () => Player.BattlepassLevel >= CodexLevel);
        Await("emotions", hud.EmotionsController, () => !Player.IsInFirstChapter);
        Await("ladders", hud.LeaderboardHudButton, () => !Player.IsInFirstChapter);
        Await("news", hud.NewsHudButton, () => !Player.IsInFirstChapter);
        Listen(World.WorldEventBus, nameof(WorldEventBus.OnGather), (CharacterModel who, string _, IRewardResult _) =>
        {
            if (who != Hero)
                return;
            _gathered++;
            if (IsMining())
                _singleBlows = hud.UseController.IsPressed || Uses.IsGatheringAll || Hero.States.Auto.Activated ? 0 : _singleBlows + 1;
        });
        _nextLine = Stage.Time.Now + Pause / 2;
    }

    protected override void OnDispose()
    {
        EndLine();
        _waiting.Clear();
    }

    protected override void OnUpdate()
    {
        if (!IsInited || !Battle.IsPlaying || (_waiting.Count == 0 && _shown is null) || Stage.Time.Now < _nextLook)
            return;
        _nextLook = Stage.Time.Now + Period;
        if (_shown is not null)
            KeepLine(_shown);

        for (var i = 0; i < _waiting.Count; i++)
        {
            var next = _waiting[i];
            var isSilent = next.Control.Length == 0;
            // What somebody has to say in passing waits for the end of a fight.
            var isInTime = FightTerms.Contains(next.Term)
                || (Stage.Time.Now >= _nextLine && Targets.EnemyTarget is null && World.Conversations.GetUnheardLine() is null);
            if ((!isSilent && (_shown is not null || !isInTime || !IsFreeToRead())) || !next.IsOfUse())
                continue;
            _waiting.RemoveAt(i--);
            Stage.Preferences.Set(next.Preference, 1);
            Stage.Preferences.Save();
            next.Part.SetKnown(true);
            if (isSilent || !next.Part.Owner.ActiveInTree)
                continue;
            (_shown, _lineEnd) = (next, Stage.Time.Now + ReadingTime);
        }
    }

    /// <summary>On another device, or before there were introductions: that player has used all the buttons.</summary>
    private bool HasPlayedElsewhere() => Player.BattlepassLevel >= FirstDieLevel && Stage.Preferences.GetInt("hud_known_catch") == 0;

    /// <param name="control">What the line points at, without the "ui_"; empty where the button's own word is enough, or a lesson tells.</param>
    private void Await(string id, HudPart part, Func<bool> isOfUse, string control = "", TextPosition side = TextPosition.Top)
    {
        if (Explain(id, part, isOfUse, control, side))
            part.SetKnown(false);
    }

    /// <summary>Leaves the button where it is until its line comes.</summary>
    /// <returns>Whether the line is still to come.</returns>
    private bool Explain(string id, HudPart part, Func<bool> isOfUse, string control, TextPosition side)
    {
        var newcomer = new Newcomer($"hud_known_{id}", part, isOfUse, control.Length > 0 ? "ui_" + control : "", $"tutorial_new_{id}", side);
        if (Stage.Preferences.GetInt(newcomer.Preference) > 0)
            return false;
        _waiting.Add(newcomer);
        return true;
    }

    /// <summary>Windows, the tutorial's lessons and fights go first; the line waits for them, unless it helps in a fight.</summary>
    private void KeepLine(Newcomer shown)
    {
        // It has been obeyed, or it's too late for that.
        if ((_isLineSeen && (Manager.DialogsManager.HasDialogs || Manager.UiManager.TooltipsController.Shown is not null))
            || (shown.Term == SneakTerm && Player.IsCombatState()) || (shown.Term == CatchTerm && !HasMurvelToCatch(isStaggering: true))
            || (shown.Term is AbilityTerm or SlipTerm or ChoiceTerm && Targets.EnemyTarget is null))
        {
            EndLine();
            return;
        }

        var isInterrupted = !BattleUi.IsInteractible || (shown.Term is AbilityTerm or ChainTerm or ChoiceTerm && Abilities.IsOnMark)
            || Hints.CountSeen() > (_isLineSeen ? 1 : 0)
            || (Targets.EnemyTarget is not null && shown.Term != SneakTerm && !FightTerms.Contains(shown.Term));
        _isLineSeen = !isInterrupted;
        if (_isLineSeen && Drawer.Holds(shown.Part.Owner))
            Drawer.Open();
        var control = Hints.SwitchUiHighlight(_isLineSeen, shown.Control, shown.Term, textPosition: shown.Side, touchListen: true);
        if (isInterrupted || (Manager.UiManager.Announcements > 0 && !FightTerms.Contains(shown.Term)))
            _lineEnd = Stage.Time.Now + ReadingTime;
        else if (Stage.Time.Now >= _lineEnd || control is null or { WasTouch: true })
            EndLine();
    }

    private void EndLine()
    {
        if (_shown is not { } shown)
            return;
        Hints.SwitchUiHighlight(false, shown.Control);
        if (Drawer.Holds(shown.Part.Owner))
            Drawer.Close();
        (_shown, _isLineSeen) = (null, false);
        _nextLine = Stage.Time.Now + Pause;
    }

    /// <summary>Nothing else wants to be read.</summary>
    private bool IsFreeToRead() =>
        BattleUi is { IsInteractible: true, State: BattleUiState.Default } && !BattleUi.Container.ConversationController.IsActive
        && Hints.CountSeen() == 0 && Manager.UiManager.Announcements == 0;

    /// <summary>The player stands at something that takes several blows, and isn't through with it.</summary>
    private bool IsMining() => Uses.CurrentTarget is LocationResourceController { ResourceModel: { Amount: > 0, Description.ToolTag.Length: > 0 } };

    /// <summary>At home it comes back by itself.</summary>
    private bool IsHurtAway() => !Battle.IsHome && !Hero.IsDead && Hero.Stats.Health.Percent < Hurt;

    /// <summary>What lies in a chest has the place of that line.</summary>
    private bool CanLookAround() =>
        Battle.Leisure is { IsAtLeisure: true } && Manager.GamepadManager.GamepadType == GamepadType.Keyboard
        && !BattleUi.Container.MainUiController.Container.QuickLootController.IsSeen;

    /// <summary>The murvel's own trick has charged up, in the middle of a fight that it can decide.</summary>
    private bool CanHelpInFight() =>
        Battle.Leisure is { IsFighting: true } && Targets.FindFoe() is not null && Abilities.CanCast(Abilities.Own)
        && (Abilities.Own.Description is not HealMurvelAbilityDescription || Hero.Stats.Health.Percent < Hurt);

    private bool CanDodge() => Abilities.IsOnMark && Abilities.CanCast(Abilities.Slip);

    /// <summary>
    /// Far enough into a weapon's chain of blows that its last one is worth staying for, and the enemy sees stars: nobody has to step aside.
    /// </summary>
    private bool IsChaining() =>
        Player.Level >= 3 && Targets.EnemyTarget is { Model.Stats.Vulnerability.Amount: > 0 } && !Abilities.IsOnMark
        && Hero.Weapon is { Combo.CurrentIndex: 2, Description.ComboAttacks.Count: > 3 };

    /// <summary>The attack key goes for one of several, and the player has a mouse at hand.</summary>
    private bool HasChoice()
    {
        if (Targets.EnemyTarget is null || Manager.GamepadManager.GamepadType != GamepadType.Keyboard || Abilities.IsOnMark)
            return false;
        var enemies = 0;
        foreach (var other in Battle.Location.Characters.GetValues())
        {
            if (IsAggressive(other) && Vector3.DistanceSquared(other.Position, Hero.Position) <= ChoiceRange * ChoiceRange)
                enemies++;
        }

        return enemies > 1;
    }

    private bool IsAggressive(CharacterModel other) =>
        other is { IsPlayer: false, IsPet: false, IsDead: false } && Hero.GetRelationTo(other).Attitude == Attitude.Aggressive;

    private bool CanSneak() =>
        (World.QuestSystem.HasActiveQuest(SneakQuestId) && !Battle.IsHome) || (Player.BattlepassLevel >= SneakLevel && HasUnwaryEnemy());

    private bool HasUnwaryEnemy()
    {
        foreach (var other in Battle.Location.Characters.GetValues())
        {
            if (IsAggressive(other) && !other.SpottedPlayer
                && Vector3.DistanceSquared(other.Position, Hero.Position) <= CreatureRange * CreatureRange)
                return true;
        }

        return false;
    }

    /// <param name="isStaggering">Only one that has been left a last spark of health, for a die.</param>
    private bool HasMurvelToCatch(bool isStaggering)
    {
        if (Hero.EquipCells.CatchBallCell?.Stack is null)
            return false;
        foreach (var other in Battle.Location.Characters.GetValues())
        {
            if ((!isStaggering || other.Stats.Health.Amount == 1) && CreatureFilter.IsCatchTarget(other, World) && Vector3.DistanceSquared(other.Position, Hero.Position) <= CreatureRange * CreatureRange)
                return true;
        }

        return false;
    }

    private bool IsBagFilling() =>
        Battle.IsHome && Hero.Inventories.OccupiedCellsCount() * 4 >= Hero.Inventories.AvailableCellsCount() * 3
        && Battle.Location.Builder.BuilderPutAllHelperCanPlaceAnything();

    private bool HasWorkbenches() =>
        Battle.IsHome && Battle.Location.Buildings.Values.Count(static building => building is WorkbenchBuildingModel) > FewBenches;

    private sealed record Newcomer(string Preference, HudPart Part, Func<bool> IsOfUse, string Control, string Term, TextPosition Side);
}
