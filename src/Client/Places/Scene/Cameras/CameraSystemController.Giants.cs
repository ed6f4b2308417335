using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>
/// Moves up and back in a fight with somebody who would be out of the picture: so tall that the head is, or attacking from below its edge.
/// </content>
public sealed partial class CameraSystemController
{
    /// <summary>Metres.</summary>
    private const float GiantHeight = 2.6f;

    /// <summary>Metres from the player; slams are dodged well within it.</summary>
    private const float GiantRange = 14;

    /// <summary>Metres towards the camera from the authored distance, where the picture shows half as much as beyond the player.</summary>
    private const float LowestView = 4.5f;

    /// <summary>The same while the camera leans towards the one who attacks.</summary>
    private const float LowestInFight = 8;

    private const float GiantDistanceScale = 1.5f;

    /// <summary>How far the camera looks from the player's feet towards the giant's head.</summary>
    private const float GiantShare = 0.45f;

    /// <summary>Seconds.</summary>
    private const float GiantSearchPeriod = 0.5f;

    private readonly List<GameCharacterController> _near = [];
    private GameCharacterController? _giant;
    private float _untilGiantSearch;

    /// <summary>None while something else than the player leads the camera.</summary>
    private CharacterModel? Giant => IsWithPlayer && _giant.Alive() && !_giant.Model.IsDead
        ? _giant.Model
        : null;

    private Vector3 LookBetween(Vector3 player, CharacterModel giant) =>
        Vector3.Lerp(player, giant.Position + Vector3.UnitY * giant.Height, GiantShare);

    private void WatchGiants()
    {
        if ((_untilGiantSearch -= Stage.Time.Delta) > 0)
            return;
        _untilGiantSearch = GiantSearchPeriod;
        _near.Clear();
        _battleController.LocationGrid.QueryCharacters(_character.Position, GiantRange, _near);
        GameCharacterController? found = null;
        _foes.Clear();
        foreach (var one in _near)
        {
            if (one.Model is not { IsPet: false, IsPlayer: false, States.Agro.Activated: true } foe)
                continue;
            _foes.Add(one);
            // One who has come close is in the picture again.
            if (foe.Height >= GiantHeight || IsLow(foe.Position, one == _giant ? LowestView : LowestInFight))
                found = one == _giant ? one : found ?? one;
        }

        _giant = found;
    }

    private bool IsLow(Vector3 place, float lowest)
    {
        var ahead = Vector3.Normalize(CameraTransform.Forward with { Y = 0 });
        return Vector3.Dot(_character.Position - place, ahead) > lowest * _zoom;
    }
}
