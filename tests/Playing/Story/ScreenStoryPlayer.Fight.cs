/*
 * Fights by walking up to an enemy and calling Strike again and again while Await waits for the
 * end. Fight, Throw and DefendSelf set _isFighting while they are at work, and DefendSelf does
 * nothing as long as it is set, so that no second fight starts inside a running one. FightInvasion
 * and the opening of guarded chests go through Fight, and have to cope with its returning false
 * when the player's health runs low.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;
using Murvel.Worlds.Story;

namespace Murvel.Playing.Story;

/// <content>Fights.</content>
public sealed partial class ScreenStoryPlayer
{
    private readonly Footwork _feet;
    /// <summary>
    /// Fight also uses it to see whether it was called in the middle of another fight, so it has to
    /// be reset even when an exception ends the fight.
    /// </summary>
    private bool _isFighting;
    /// <summary>
    /// The health at the last call of DefendSelf. It is renewed during fights too, so that old
    /// wounds don't look like a new attack.
    /// </summary>
    private float _lastHealth;

    public int Deaths { get; private set; }

    private Key QuickKey => Hero.EquipCells.QuickCell?.Stack is null ? Key.T : Key.R;

    /// <summary>
    /// Returns true when the enemy is dead, has left the location, or is down to the given health.
    /// With until at 0 only the first two count. It returns false when the player breaks off, and
    /// throws after 120 seconds without an end.
    /// </summary>
    protected override bool Fight(CharacterModel enemy, float until)
    {
        // The last hit point is 0 percent, but whoever has it still lives.
        bool IsOver() => enemy.IsDead || (until > 0 && enemy.Stats.Health.Percent <= until) || !Location.CheckObjectPlacedToLocation(enemy);
        // The companion comes out only for fights to the death. It is called back when the enemy
        // has to be left alive.
        SendCompanion(isOut: until == 0);
        WalkUntil(() => enemy.Position, () => IsOver() || Hero.Position.IsInRangeXZ(enemy.Position, 7));
        var wasFighting = _isFighting;
        _isFighting = true;
        try
        {
            // Below a quarter of their health the player breaks off, but only from a fight that
            // wasn't begun within another.
            if (!Await(() => IsOver() || (!wasFighting && Health < 0.25f), 120, () => Strike(enemy)))
                throw GiveUp(enemy.Position, $"can't get at {enemy.AvatarId}");
        }
        finally
        {
            // Puts back the earlier value instead of false, or an inner fight would end the outer
            // one's protection from DefendSelf.
            _isFighting = wasFighting;
            LetGo();
        }

        return IsOver();
    }

    protected override void LeaveAlone(CharacterModel enemy)
    {
    }

    /// <summary>
    /// The nexus comes first, as it costs no berries. These only make up what is missing to 0.7,
    /// and the loop ends as soon as no more can be had.
    /// </summary>
    protected override void Recover()
    {
        HealAtNexus();
        while (Health < 0.7f && Obtain(Berry, 3) == Move.Ready)
            Consume(Berry);
    }

    private void HealAtNexus()
    {
        var nexus = Home.Buildings.Get<NexusBuildingModel>().Single().Position;
        WalkUntil(() => nexus, () => Hero.Position.IsInRangeXZ(nexus, 6));

        // The nexus has to grow before it heals.
        var before = Health;
        // If health doesn't rise within 10 seconds, the long wait is spared. That is also how it
        // goes for a player who has nothing left to heal.
        if (Await(() => Health > before, 10))
            Await(() => Health > 0.95f, 120);
    }

    /// <summary>
    /// Success is told by the number of murvels owned. After a miss, Undefined instead of Miss says
    /// that the player's health is below 0.3, even after a tonic.
    /// </summary>
    protected override CatchResult Throw(CharacterModel wild)
    {
        var pets = Pets.AllPets.Count;
        _isFighting = true;
        try
        {
            WalkUntil(() => wild.Position, () => _play.Targets.EnemyTarget?.Model == wild, seconds: 10);
            _play.Hold(Key.V, 0.5);

            // A murvel that has broken free goes on fighting.
            var (thrown, health) = (Time, Health);
            // Ends early once 2 seconds have passed and more than 0.05 of health is lost since the
            // throw: from 0.8, that is below 0.75.
            Await(() => Pets.AllPets.Count > pets || (Time > thrown + 2 && Health < health - 0.05f), 6);
            if (Health < 0.5f)
                DrinkTonic();
        }
        finally
        {
            _isFighting = false;
        }

        return Pets.AllPets.Count > pets ? CatchResult.Success : Health < 0.3f ? CatchResult.Undefined : CatchResult.Miss;
    }

    protected override void FightInvasion()
    {
        var raid = Player.Invasion;
        if (!Await(raid.CheckProcessing, 5))
            throw Stuck("No raid comes");

        if (raid.IsPreparation)
            HealAtNexus();
        Await(() => !raid.IsPreparation, raid.Description.PreparationDuration + 5);
        // The 300 seconds are checked between fights, so a fight that has begun may run past them.
        for (var end = Time + 300; raid.IsUnderAttack; Wait(0.5))
        {
            var raiders = Location.Characters.GetValues().Where(static one => one is { InvasionAttacker: true, IsDead: false });
            if (Time > end)
                throw Stuck("The raid never ends");
            // The nearest raider is looked up anew each round, and the result of the fight doesn't
            // matter: whoever is still alive turns up again in the next one.
            if (raiders.MinBy(one => Vector3.Distance(one.Position, Hero.Position)) is { } nearest)
                Fight(nearest, until: 0);
        }

        Await(() => !raid.IsInvasionResults, 10);
    }

    private static bool IsBoss(CharacterModel creature) => !creature.IsDead && creature.AvatarId.Contains("_boss_");

    /// <summary>Whoever is attacked on the way fights back, but runs on from a boss.</summary>
    private void DefendSelf()
    {
        // Has to be worked out before _lastHealth is overwritten, and both have to come before the
        // early return.
        var isHurt = Health < _lastHealth;
        _lastHealth = Health;
        if (_isFighting || !isHurt || Hero.LastHit.Attacker is not { IsDead: false } enemy || IsBoss(enemy)
            || !enemy.Position.IsInRangeXZ(Hero.Position, 10))
            return;

        LetGo();
        CloseWindows();
        _isFighting = true;
        try
        {
            // Ends also when the attacker is more than 10 away, so the player doesn't give chase,
            // and after 60 seconds at the latest.
            Await(() => enemy.IsDead || !enemy.Position.IsInRangeXZ(Hero.Position, 10), 60, () => Strike(enemy));
        }
        finally
        {
            _isFighting = false;
            LetGo();
        }
    }

    private void Strike(CharacterModel enemy)
    {
        // Only frames whose number divides by 30 count, or the key would be pressed on every call
        // for as long as health stays low.
        if (Health < 0.6f && Hero.Equip.HasStackWithTag("quick") && _play.Stage.Time.FrameCount % 30 == 0)
            _play.Press(QuickKey);
        _feet.Answer(enemy);
    }

    /// <summary>
    /// The same key sends the companion out and calls it back, so it is pressed only if the
    /// companion isn't yet as wanted.
    /// </summary>
    private void SendCompanion(bool isOut)
    {
        if (Companion is { InPocket: true, IsWounded: false } pet && pet.IsSpawnedPet != isOut)
            _play.Press(Key.Digit1).Pass(1.5);
    }
}
