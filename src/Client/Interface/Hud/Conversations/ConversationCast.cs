using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>The characters of a location who take part in a conversation. The player stands in for speakers who aren't there.</summary>
public sealed class ConversationCast
{
    /// <summary>Metres. Whoever is further away speaks from afar, and the camera stays with the player.</summary>
    private const float Earshot = 6;

    /// <summary>Metres. Whoever lives here or was asked to come, and is further away, comes over for the talk.</summary>
    private const float Near = 3;

    /// <summary>Metres from the player to whoever has come over.</summary>
    private const float Beside = 1.7f;

    /// <summary>Degrees between the line from the player to whoever has come over and the camera's view, and metres that it stands back.</summary>
    private const float CameraAngle = 55;
    private const float CameraRoom = 5;

    /// <summary>Metres from there to anybody else.</summary>
    private const float LeastGap = 1.2f;

    private const string Cloud = "fx/puff";

    private const float SecondsPerLetter = 0.045f;

    /// <summary>How much a head turns away from the others, towards the camera, and how much a body does.</summary>
    private const float CameraShare = 1.2f;
    private const float BodyShare = 0.7f;

    /// <summary>How far the camera follows from the middle of the group to whoever speaks.</summary>
    private const float SpeakerShare = 0.4f;

    private readonly Dictionary<AvatarViewDescription, GameCharacterController> _participants = [];
    private readonly List<(CharacterModel Character, Vector3 Rotation)> _oldRotations = [];
    private readonly List<(CharacterModel Character, Vector3 Position)> _oldPlaces = [];
    private readonly BattleController _battle;
    private readonly GameCharacterController _player;
    private readonly List<GameCharacterController> _here;
    private readonly List<CharacterModel> _everybody;
    private readonly Vector3 _middlePoint;
    private CharacterModel? _guest;

    /// <param name="speakers">None for the player.</param>
    /// <param name="guest">A speaker who visits the player for it.</param>
    public ConversationCast(IEnumerable<AvatarViewDescription?> speakers, BattleController battle, AvatarDescription? guest = null)
    {
        (_battle, _player) = (battle, battle.PlayerCharacter);
        if (guest is not null && battle.Characters.Keys.All(each => each.AvatarDescription != guest))
            Invite(guest);
        foreach (var speaker in speakers.OfType<AvatarViewDescription>().Distinct())
            _participants[speaker] = battle.Characters.Values.FirstOrDefault(each => each.Model.AvatarView == speaker) ?? _player;
        foreach (var one in _participants.Values.Distinct())
        {
            if (one.Model is { IsPlayer: false, AvatarDescription: var avatar } && (avatar.Immobile || avatar == guest) && Vector3.Distance(one.Model.Position, _player.Model.Position) > Near)
                ComeOver(one.Model);
        }

        _here = [.. _participants.Values.Append(_player).Distinct().Where(IsHere)];
        _everybody = [.. _here.Select(static each => each.Model)];
        _middlePoint = _everybody.Aggregate(Vector3.Zero, static (sum, each) => sum + each.Position) / _everybody.Count;
    }

    /// <summary>The first who is there beside the player.</summary>
    public GameCharacterController? Partner => _here.Find(each => each != _player);

    /// <param name="speaker">None for the player.</param>
    public GameCharacterController Find(AvatarViewDescription? speaker) =>
        speaker is not null && _participants.TryGetValue(speaker, out var found) && found.Alive() ? found : _player;

    /// <summary>Between the middle of the group and the speaker, so that the others stay in the picture.</summary>
    public Vector3 PointToWatch(GameCharacterController speaker) =>
        IsHere(speaker) ? Vector3.Lerp(_middlePoint, speaker.Model.Position, SpeakerShare) : _middlePoint;

    public void TurnToEachOther()
    {
        if (_everybody.Count < 2)
            return;
        foreach (var character in _everybody)
        {
            if (!character.IsPlayer)
                _oldRotations.Add((character, character.Rotation));
            character.SetDirectionTo(_middlePoint);
        }
    }

    /// <summary>Whoever listens to the wireless shows the face, and so do two who have turned to each other.</summary>
    public void TurnToCamera(Vector3 way)
    {
        if (_everybody.Count == 1)
            _player.Model.SetDirectionTo(_player.Model.Position + Vector3.Transform(way, Angles.FromEuler(0, 25, 0)));
        else if (_oldRotations.Count > 0)
            _everybody.ForEach(one => one.SetDirectionTo(_middlePoint + BodyShare * Vector3.Distance(one.Position, _middlePoint) * way));
    }

    /// <summary>All look at who speaks, who looks at the player, and none of them away from the camera.</summary>
    public void Watch(GameCharacterController speaker, Vector3 wayToCamera)
    {
        foreach (var one in _here)
        {
            var other = one != speaker ? speaker : one != _player ? _player : Partner;
            var way = other is null || !IsHere(other) ? Vector3.Zero : Directions.UnitOrZero(FaceOf(other) - FaceOf(one));
            HeadOf(one)?.Watched = FaceOf(one) + 5 * (way + CameraShare * wayToCamera);
        }
    }

    /// <summary>The player's weapon would cover a face.</summary>
    public void PutWeaponAway() => _player.Animation.SetHandsEmpty(true);

    /// <param name="speaker">Whose voice comes from the wireless doesn't move anybody's head.</param>
    /// <param name="line">What is said; longer lines take longer.</param>
    public static void Speak(GameCharacterController speaker, string line)
    {
        if (!speaker.Model.IsPlayer)
            HeadOf(speaker)?.SpeaksUntil = speaker.Stage.Time.Now + line.Length * SecondsPerLetter;
    }

    public void TurnBack()
    {
        foreach (var one in _here.Where(static one => one.Alive()))
            HeadOf(one)?.Watched = null;
        if (_player.Alive())
            _player.Animation.SetHandsEmpty(false);
        foreach (var (character, rotation) in _oldRotations)
            character.SetRotation(rotation);
        foreach (var (character, position) in _oldPlaces)
            Move(character, position);
        if (_guest is null)
            return;
        ShowCloud(_guest.Position);
        _battle.AddLocationObjectToRemoveList(_guest);
    }

    private void Invite(AvatarDescription avatar)
    {
        if (FindPlaceBesidePlayer() is not { } place)
            return;
        _guest = _battle.Location.Characters.CreateAvatar(new CharacterSettings
        {
            Description = avatar, InitialPlaceToLocation = true, TsNow = _battle.Manager.TsNow.Now, Position = place, InitialLevel = 1, InitialRank = 1,
        });
        _guest.SetLeaving(true); // Also when the game ends in the middle of the talk.
        ShowCloud(place);
    }

    /// <summary>Until the talk is over. If the game ends before that, the location puts everybody back.</summary>
    private void ComeOver(CharacterModel one)
    {
        if (FindPlaceBesidePlayer() is not { } place)
            return;
        _oldPlaces.Add((one, one.Position));
        Move(one, place);
    }

    /// <summary>Where the camera has most room for both, if it can be to the right of the player in the usual picture.</summary>
    private Vector3? FindPlaceBesidePlayer()
    {
        var (middle, paths) = (_player.Model.Position, _battle.Manager.PathfindingManager);
        var (best, most) = ((Vector3?)null, 0f);
        for (var yaw = 135; yaw < 135 + 360; yaw += 45)
        {
            var place = paths.SnapOnNavMesh(middle + Vector3.Transform(Beside * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            if (_battle.Characters.Keys.All(other => Vector3.Distance(other.Position, place) >= LeastGap)
                && paths.MeasureWay(middle, place, 0.1f) is < 1.5f * Beside
                && Math.Max(MeasureRoom(yaw + CameraAngle), MeasureRoom(yaw - CameraAngle)) is var room && room > most)
                (best, most) = (place, room);
        }

        return best;

        // In whole metres: a little more isn't worth a worse place.
        float MeasureRoom(float yaw) =>
            1 + MathF.Floor(Vector3.Distance(middle, paths.Raycast(middle, middle - Vector3.Transform(CameraRoom * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)))));
    }

    private void Move(CharacterModel one, Vector3 place)
    {
        ShowCloud(one.Position);
        one.SetPosition(place);
        ShowCloud(place);
    }

    private void ShowCloud(Vector3 place) => _battle.FxManager.Spawn(new FxSpawnArgs { PrefabPath = Cloud, Position = place });

    private static HeadTurn? HeadOf(GameCharacterController one) => one.ActiveSkeleton.Get<HeadTurn>();

    private static Vector3 FaceOf(GameCharacterController one) => one.Model.Position + Vector3.UnitY * one.Model.Height * 0.85f;

    private bool IsHere(GameCharacterController speaker) =>
        Vector3.Distance(speaker.Model.Position, _player.Model.Position) < Earshot;
}
