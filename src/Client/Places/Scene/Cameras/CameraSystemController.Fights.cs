using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>Comes gently nearer in a fight at close quarters, and looks between the fighters.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Of the usual distance.</summary>
    private const float NearestInFight = 0.76f;

    /// <summary>How far the camera looks from the player towards the enemy.</summary>
    private const float FightShare = 0.5f;

    /// <summary>Metres between the fighters, at which the camera comes nearer and up to which it leans.</summary>
    private const float CloseQuarters = 5, LeanRange = 10;

    /// <summary>With more enemies the player needs the whole view.</summary>
    private const int MostFoes = 2;

    /// <summary>How quickly it comes and goes, which is slow enough not to follow each step.</summary>
    private const float FightSpeed = 1.6f;

    private readonly List<GameCharacterController> _foes = [];

    /// <summary>From the player to where the camera looks.</summary>
    private Vector3 _lean;

    /// <summary>From 0 to 1.</summary>
    private float _closeness;

    /// <summary>Those near the player who fight the player. Some may have died or gone a moment ago.</summary>
    public IReadOnlyList<GameCharacterController> Foes => _foes;

    private float FightScale => IsWithPlayer ? float.Lerp(1, NearestInFight, _closeness) : 1;

    private void FollowFight()
    {
        var (lean, count, isClose) = (Vector3.Zero, 0, false);
        foreach (var foe in _foes)
        {
            if (!foe.Alive() || foe.Model.IsDead || !foe.Model.Position.IsInRangeXZ(_character.Position, LeanRange))
                continue;
            lean += foe.Model.Position - _character.Position;
            isClose |= foe.Model.Position.IsInRangeXZ(_character.Position, CloseQuarters);
            count++;
        }

        var share = 1 - MathF.Exp(-FightSpeed * Stage.Time.Delta);
        _lean = Vector3.Lerp(_lean, lean * (FightShare / Math.Max(1, count)), share);
        _closeness = float.Lerp(_closeness, isClose && count <= MostFoes ? 1 : 0, share);
    }
}
