using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>Moves up and back in a fight with somebody so tall that the head would be out of the picture.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Metres.</summary>
    private const float GiantHeight = 2.6f;

    /// <summary>Metres from the player; slams are dodged well within it.</summary>
    private const float GiantRange = 14;

    private const float GiantDistanceScale = 1.25f;

    /// <summary>How far the camera looks from the player's feet towards the giant's head.</summary>
    private const float GiantShare = 0.45f;

    /// <summary>Seconds.</summary>
    private const float GiantSearchPeriod = 0.5f;

    private readonly List<GameCharacterController> _near = [];
    private GameCharacterController? _giant;
    private float _untilGiantSearch;

    /// <summary>None while something else than the player leads the camera.</summary>
    private CharacterModel? Giant => FollowCharacter && CameraDistance == _cameraDistanceDefault && _giant.Alive() && !_giant.Model.IsDead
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
        _giant = _near.Find(static one => one.Model is { IsPet: false, IsPlayer: false, Height: >= GiantHeight, States.Agro.Activated: true });
    }
}
