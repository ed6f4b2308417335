using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Worlds;

/// <content>Stands in for the scene of a fight: it ticks the characters, finds them by distance, and has walls.</content>
public sealed partial class TestWorld
{
    private readonly List<CharacterModel> _onStage = [];
    private readonly HashSet<CharacterModel> _embodied = [];

    public CharacterModel Character => Player.Character;

    /// <summary>The characters that are ticked and can be found by area attacks: the player's, and those spawned or staged.</summary>
    public IReadOnlyList<CharacterModel> Characters => _onStage;

    /// <summary>Walls as lines on the ground, in x and z.</summary>
    public List<(Vector2 From, Vector2 To)> Walls { get; } = [];

    /// <summary>Puts a new creature into the current location.</summary>
    public CharacterModel Spawn(string avatarId, Vector3 position = default, int level = 1, int rank = 1) =>
        Stage(Location.Characters.CreateAvatar(new CharacterSettings
        {
            Description = References.Avatars[avatarId],
            InitialPlaceToLocation = true,
            TsNow = Clock.Now,
            Position = position,
            InitialLevel = level,
            InitialRank = rank,
        }));

    /// <summary>Gives a character what its body in a scene would: ticks, and the end of its effects when it dies.</summary>
    public CharacterModel Stage(CharacterModel character)
    {
        if (!_onStage.Contains(character))
            _onStage.Add(character);
        if (!_embodied.Add(character))
            return character;

        character.OnDeath += character.StatusEffects.ClearStatusEffects;
        character.Actions.Changed += (_, action) => LandArrowsAtOnce(action as BowAttackAction);
        return character;
    }

    /// <summary>Only the player is ticked from now on.</summary>
    public void ClearStage() => _onStage.RemoveAll(character => !character.IsPlayer);

    /// <summary>Attacks whenever the character is free to, as a held button or a behaviour would, and lets a drawn bow go. Call it before each step.</summary>
    public void KeepAttacking(CharacterModel attacker, CharacterModel target)
    {
        var bow = attacker.Actions.Peek() as BowAttackAction;
        if (bow is not null && !bow.IsAutoShoot() && bow.CanShot())
            attacker.States.AttackPressed.Deactivate();
        else if (bow is null && attacker.IsPlayer)
            attacker.States.AttackPressed.Activate();
        if (attacker is { IsDead: false, Actions.IsEmpty: true, States.IsIncapacitated: false } && !target.IsDead)
            attacker.AttackTargetAction(Location, target);
    }

    /// <summary>Lets two characters trade blows on the spot until one is dead, or the time is up.</summary>
    /// <returns>The seconds that it took.</returns>
    public double Duel(CharacterModel first, CharacterModel second, double maxSeconds = 300)
    {
        const double step = 0.1;
        var seconds = 0.0;
        for (; !first.IsDead && !second.IsDead && seconds < maxSeconds; seconds += step)
        {
            KeepAttacking(first, second);
            KeepAttacking(second, first);
            Advance(step);
        }

        return seconds;
    }

    /// <summary>Advances only the characters, by one frame.</summary>
    public void TickCharacters(double dt)
    {
        for (var i = 0; i < _onStage.Count; i++)
        {
            _onStage[i].Update(dt);
            _onStage[i].StatusEffects.Update(dt);
        }
    }

    private static void LandArrowsAtOnce(BowAttackAction? bow) => bow?.OnArrowLaunched += arrow =>
    {
        if (arrow.TargetModel is { } target)
            bow.LandArrow(target);
    };

    private void StartCharacters()
    {
        _onStage.Clear();
        _embodied.Clear();
        Stage(Character);
        World.Providers.SpatialPartitioning.SetRuntimeSpatialPartitioningProvider(new StageLookup(_onStage));
        World.Providers.Physics = new LineWalls(Walls);
        Player.Cooking.Init();
    }

    private sealed class StageLookup(List<CharacterModel> characters) : SpatialPartitioningProvider
    {
        public override void QueryCharactersInRange(List<CharacterModel> result, Vector3 position, float radius)
        {
            foreach (var character in characters)
            {
                if (character.Position.IsInRange(position, radius))
                    result.Add(character);
            }
        }
    }

    private sealed class LineWalls(List<(Vector2 From, Vector2 To)> walls) : PhysicsProvider
    {
        public override bool RaycastWalls(Vector3 origin, Vector3 direction, float length, out Vector3 point)
        {
            var nearest = float.PositiveInfinity;
            foreach (var (from, to) in walls)
            {
                var across = Vector2.Cross(direction.xz(), to - from);
                var distance = Vector2.Cross(from - origin.xz(), to - from) / across;
                var alongWall = Vector2.Cross(from - origin.xz(), direction.xz()) / across;
                if (distance >= 0 && alongWall is >= 0 and <= 1)
                    nearest = Math.Min(nearest, distance);
            }

            point = nearest <= length ? origin + direction * nearest : default;
            return nearest <= length;
        }
    }
}
