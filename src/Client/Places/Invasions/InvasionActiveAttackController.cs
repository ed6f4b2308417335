/*
 * Keeps the marks on living attackers and turns the raid's events into dialogs and a result.
 * InvasionController creates it and calls HandleCreatedInvaders once the attackers exist; from
 * then on _invaders holds their marks. A death, a removal from the location, the end of the attack
 * or Dispose takes them out again.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Shows a raid: it marks the attackers, counts those that fall, and asks for the windows before and after.</summary>
public sealed class InvasionActiveAttackController : BattleBehaviour
{
    /// <summary>Seconds in which the player sees the last attacker fall.</summary>
    private const int VictoryDelay = 2;

    /// <summary>
    /// Owns the marks: whoever takes an entry out has to dispose it, since the marks listen to the
    /// character's OnDeath and hold interface objects.
    /// </summary>
    private readonly Dictionary<CharacterModel, InvaderMarks> _invaders = new(8);

    public InvasionActiveAttackController(BattleController battle) : base(battle)
    {
        Listen(Invasion, nameof(Invasion.OnStateChanged), OnStateChanged);
        Listen(Invasion, nameof(Invasion.OnAttackEnded), OnAttackEnded);
        Listen(Invasion, nameof(Invasion.OnStole), OnCharacterStole);
        Listen(battle.Location.Characters, nameof(LocationCharacters.OnPreRemoved), RemoveCharacterMarkers);
        Listen(PlayerModel, nameof(PlayerModel.OnDeath), () => Invasion.TryEndAttack(onPlayerDead: true));
    }

    private InvasionModel Invasion => Player.Invasion;

    private InvasionSideWidget Widget => Battle.BattleUiController.Container.MainUiController.Container.InvasionSideWidget;

    public void HandleCreatedInvaders()
    {
        foreach (var attacker in Battle.Location.Characters.GetValues())
        {
            if (attacker is not { InvasionAttacker: true, IsDead: false } || !Battle.TryGetCharacterController(attacker, out var body))
                continue;

            // Lets an attacker be marked anew. Otherwise the old marks would be overwritten with
            // their OnDeath listener still attached, and one death would be counted twice.
            RemoveCharacterMarkers(attacker);
            _invaders[attacker] = new InvaderMarks(body, () => OnAttackerDied(attacker));
            attacker.StatusEffects.ApplyStatusEffect(
                new StatusEffectSettings { TypeDescription = World.References.BuiltinStatusEffectTypes.CatchImmune, Duration = -1 });
            // The theft may be older than these marks, in which case OnStole found no entry for
            // the attacker; the record makes up for it.
            if (Invasion.StatisticsModel.RegisteredAttackers.GetValueOrDefault(attacker.InstanceId) is { StolenStacks.Count: > 0 })
                OnCharacterStole(attacker);
        }
    }

    public override void Dispose()
    {
        ClearMarkers();
        base.Dispose();
    }

    private void OnStateChanged()
    {
        if (Invasion.IsPreparation)
            Battle.BattleDialogsPresenter.Add(new InvasionPreparationDialogPresenter(Manager));
    }

    private void OnCharacterStole(CharacterModel attacker) => _invaders.GetValueOrDefault(attacker)?.ShowStealMarker();

    /// <summary>
    /// Called by the marks from the character's OnDeath. The model is told first, so that the
    /// widget reads the new amounts.
    /// </summary>
    private void OnAttackerDied(CharacterModel attacker)
    {
        Invasion.AttackerDied(attacker);
        Widget.UpdateAmounts();
        RemoveCharacterMarkers(attacker);
    }

    private void RemoveCharacterMarkers(CharacterModel character)
    {
        // A missing entry is normal: the location also reports characters that were never marked,
        // and attackers whose marks went when they died.
        if (_invaders.Remove(character, out var marks))
            marks.Dispose();
    }

    private void ClearMarkers()
    {
        foreach (var marks in _invaders.Values)
            marks.Dispose();
        _invaders.Clear();
    }

    private void OnAttackEnded()
    {
        ClearMarkers();
        // The marks are gone by now in any case; a dead player gets neither the widget's result
        // nor the dialog.
        if (!Invasion.IsInvasionResults || PlayerModel.IsDead)
            return;

        // A single escaped attacker makes it a defeat, and only a victory passes on the 2 seconds
        // of delay.
        var victory = Invasion.StatisticsModel.GetEscapedAttackersCount() == 0;
        Widget.ShowResult(victory);
        Battle.BattleDialogsPresenter.Add(new InvasionResultDialogPresenter(Battle, victory ? VictoryDelay : 0));
    }
}
