/*
 * Reacts to the hero's death by locking the interface at once and, after a delay in real time,
 * filling the container with a picture, the time lived and the cause. The revive button releases
 * the lock, revives the character and then moves the player to the map's death spawn route.
 * IsActive ties these steps together: it is set together with the lock and cleared with it, so
 * that a repeated death event or click changes nothing.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The parts of the death screen.</summary>
public sealed class DeathScreenContainer : Component
{
    [Authored] public SceneObject Root { get; private set; }

    [Authored] public Text CaptionLabel { get; private set; }

    [Authored] public Text ReasonLabel { get; private set; }

    [Authored] public Text TimeLife { get; private set; }

    [Authored] public Button ReviveButton { get; private set; }

    [Authored] public Image Picture { get; private set; }
}

/// <summary>Tells the player what struck them down, and wakes them at home.</summary>
public sealed class DeathScreenController : BattleHudPart
{
    private readonly UiLock _deathUiLock = new("death_screen");

    /// <summary>Seconds of real time in which the player sees the fall.</summary>
    [Authored] private float _showDelay = 2;

    [Authored] public DeathScreenContainer Container { get; private set; }

    /// <summary>From the player's death until they wake.</summary>
    [NotAuthored]
    public bool IsActive { get; set; }

    protected override void OnInit()
    {
        Listen(Container.ReviveButton, nameof(Button.Clicked), OnReviveButtonClick);
        Listen(HeroController, nameof(GameCharacterController.OnDead), (GameCharacterController _) => OnPlayerCharacterDead());
        // A hero who is already dead at this point raises no event any more, so the screen is
        // started by hand.
        if (Hero.IsDead)
            OnPlayerCharacterDead();
    }

    protected override void OnDispose() => Deactivate();

    private void OnPlayerCharacterDead()
    {
        if (IsActive)
            return;
        IsActive = true;
        BattleUi.LockUi(_deathUiLock);
        Run(ShowLater());
    }

    private IEnumerator ShowLater()
    {
        // Taken before the wait, so the delay doesn't count as life. Created at 1000 and dead at
        // 4600 gives 3600; a death time that isn't later than the creation is replaced by the
        // present.
        var lifetime = (Hero.DeathTs > Hero.TsCreate ? Hero.DeathTs : Now) - Hero.TsCreate;
        yield return Wait.RealSeconds(_showDelay);
        Container.Root.SetActive(true);
        Container.Picture.ShowSprite(World.DeathScreen.GetNextSprite());
        Container.TimeLife.SetLocalizedText("death_screen_time_alive".ToLocalized(TextHelper.ParsTime(lifetime, isShort: false)));
        // The order matters: a hit with a building's id counts as a trap even if it has an
        // attacker too. Without a hit, or with neither, no killer is named and the general reason
        // is shown.
        var (caption, killer) = Hero.LastHit switch
        {
            { BuildingId: { Length: > 0 } trap } => ("death_screen_killed_by_trap", References.Buildings[trap].View.Name.ToLocalized()),
            { Attacker: { } attacker } => ("death_screen_caption_killed", attacker.LocalizedName),
            _ => ("mur_death_screen_caption_murterra", null),
        };
        Container.CaptionLabel.Term = caption;
        Container.ReasonLabel.SetLocalizedText(
            killer is null ? "death_screen_reason_occasionally".ToLocalized() : "death_screen_killed_by".ToLocalized(killer, ""));
    }

    private void OnReviveButtonClick()
    {
        // Deactivate clears the flag, so a second click can't revive or travel again.
        if (!IsActive)
            return;
        Manager.SoundManager.PlayClickSound();
        Deactivate();
        Player.ReviveCharacter();
        Battle.ChangeLocation(Player.NavigationMap.Description.DeathSpawnRoute);
    }

    /// <summary>
    /// Serves the button and the disposal alike; the check keeps the lock from being released
    /// twice.
    /// </summary>
    private void Deactivate()
    {
        if (!IsActive)
            return;
        IsActive = false;
        BattleUi.UnlockUi(_deathUiLock);
    }
}
