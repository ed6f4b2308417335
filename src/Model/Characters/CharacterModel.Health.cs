using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>
/// Tells of a change of health; <paramref name="resisted"/> is the damage that was absorbed, or the healing that was lost.
/// </summary>
public delegate void CharacterHealthChangeHandler(double oldHealth, double newHealth, double resisted, bool isCritical, bool isEffective);

/// <content>Hits, healing, death and revival.</content>
public sealed partial class CharacterModel
{
    private bool _isKillProcessed;
    private CharacterModel? _lastDotCause;

    /// <summary>Raised with the damage that was really dealt, which may be 0.</summary>
    public event Action<HitParams>? OnHit;

    /// <summary>Raised twice for a hit or a heal: first with its details, then, like any change of the amount, without.</summary>
    public event CharacterHealthChangeHandler? OnHealthChange;

    public event Action? OnDeath;
    public event Action? OnRevive;

    public bool IsDead => _data.IsDead;

    /// <summary>0 while it lives.</summary>
    public double DeathTs => _data.DeathTs;

    /// <summary>Applies a hit whose damage has already been through the combat formulas.</summary>
    public void Hit(HitParams hit)
    {
        if (_world.Providers.Debug.GameSceneManagerIsLoading || IsDead)
            return;

        LastHit = hit;
        hit.Damage = LimitDamage(hit.Damage);
        var health = Stats.Health.Amount;
        OnHealthChange?.Invoke(health, health - hit.Damage, hit.ResistedAmount, hit.IsCritical, hit.IsEffective);
        EventDispatcher.ProxyOnHealthChanged(health, health - hit.Damage, hit);
        Stats.Health.Hit(hit.Damage);
        _world.Player.Replay.AssaultRecorder?.WriteCharacterHit(this, hit);
        _world.Ladders.LadderCanyonChallenge?.AddHit(this, _world.TsNow.Now);
        Statistics.AddCounter(hit);
        OnHit?.Invoke(hit);
        EventDispatcher.ProxyOnHit(hit);
    }

    /// <summary>Applies a tick of damage over time, and credits a kill to whoever caused it.</summary>
    public void HitOverTime(HitParams hit, CharacterModel? cause)
    {
        _lastDotCause = cause;
        Hit(hit with { SourcePosition = Position, IsDot = true });
        ProcessKillBehaviour(cause);
    }

    public void HealInstant(int heal)
    {
        var health = Stats.Health.Amount;
        var applied = CalculateAppliedHeal(heal);
        var amount = Math.Min(applied, Stats.Health.DamagedHealth);
        if (amount <= 0 || health == 0)
            return;

        OnHealthChange?.Invoke(health, health + amount, heal - applied, false, false);
        EventDispatcher.ProxyOnHealthChanged(health, health + amount, default);
        Stats.Health.Heal(amount);
    }

    /// <summary>What is left of a heal after mosquito bites and hunger.</summary>
    public int CalculateAppliedHeal(int healAmount) =>
        (int)(healAmount * References.BattleSystem.Mosquito.GetMosquitoModifier(Stats.Mosquito.Amount) * Digestion.HealModifier);

    /// <summary>Heals by an amount that is spread over some seconds.</summary>
    public void HealRegen(int heal, float duration)
    {
        if (heal <= 0 || Stats.Health.Amount == 0)
            return;

        StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = References.BuiltinStatusEffectTypes.HealItemHealthRegeneration,
            Duration = duration,
            TickPeriod = 1,
            Amount = heal,
        });
    }

    public void Revive()
    {
        if (!IsDead)
            return;

        (_data.IsDead, _data.DeathTs, _isKillProcessed) = (false, 0, false);
        Stats.Health.FullHeal(notify: true);
        OnRevive?.Invoke();
        EventDispatcher.ProxyOnRevive();
    }

    /// <summary>Rewards the player if it, or one of its defenders, has killed this character. A death pays only once.</summary>
    public void ProcessKillBehaviour(CharacterModel? killer)
    {
        if (!IsDead || _isKillProcessed || killer == null)
            return;

        _isKillProcessed = true;
        var player = _world.Player;
        if (IsPlayer || !(killer.IsPlayer || player.Character.Taming.IsCharacterDefender(killer)))
            return;

        player.Codex.Pets.ProcessKilledCharacter(this);
        player.Invasion.ProcessKilledCharacter(this);
        AvatarDescription.KillReward?.Award(player, _world);
        player.ApplyExpGain(AvatarDescription, AvatarRole, Rank, Level, "kill");
    }

    public void ProcessCatchBehaviour()
    {
        LocationObjectLivePlacer?.ConsumePlacerBudget();
        _world.Player.Invasion.ProcessCaughtCharacter(this);
    }

    public bool IsDuringChallenge() => IsPlayer && (_world.Player.CanyonChallengeModel.IsPlayerAtLocation
        || _world.GlobalMapMovement.GlobalMapLocationDescription.Id == References.SpiritCave.GlobalMapLocationId);

    public bool IsDuringTutorial() => IsPlayer && _world.GlobalMapMovement.IsInsideTutorialLocation;

    /// <summary>A defeat in a challenge ends the wave or the room, not the player's life.</summary>
    public void HandleDeathDuringChallenge()
    {
        if (_world.Player.CanyonChallengeModel is { IsWaveActive: true } canyon)
            canyon.CancelWave();
        if (_world.Player.SpiritCaveModel is { IsActive: true } cave)
            cave.HandleDeathDuringChallenge();
    }

    private int LimitDamage(int damage)
    {
        // Checked first, so that a hit which does no harm can't lose a challenge.
        if (Immortal.IsImmortal || Immune.IsImmune || IsInvulnerableInChallenge())
            return 0;
        if (damage < Stats.Health.Amount)
            return Math.Max(damage, 0);

        var health = Stats.Health.Amount;
        if (!IsDuringChallenge())
            return IsPet || IsDuringTutorial() ? Math.Max(health - 1, 0) : health;

        HandleDeathDuringChallenge();
        return IsInvulnerableInChallenge() ? 0 : Math.Max(health - 1, 0);
    }

    private bool IsInvulnerableInChallenge() => IsDuringChallenge() && SpiritCaveModifiers?.IsInvulnerable() == true;

    private void OnHealthAmountChanged(int oldAmount, int newAmount)
    {
        OnHealthChange?.Invoke(oldAmount, newAmount, 0, false, false);
        EventDispatcher.ProxyOnHealthChanged(oldAmount, newAmount, default);
        if (newAmount < 1 && !IsDead)
            Die();
    }

    private void Die()
    {
        _data.IsDead = true;
        Digestion.ClearAllBonuses();
        Stats.SkillPoint.ResetAmount();
        States.Agro.Deactivate();
        Actions.Clear();
        Movement.Reset();
        _data.DeathTs = _world.TsNow.Now;
        SelfExecution = false;
        LocationObjectLivePlacer?.ConsumePlacerBudget();
        OnDeath?.Invoke();
        EventDispatcher.ProxyOnDeath();
    }
}
