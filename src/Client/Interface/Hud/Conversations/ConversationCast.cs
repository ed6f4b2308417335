using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>The characters of a location who take part in a conversation. The player stands in for speakers who aren't there.</summary>
public sealed class ConversationCast
{
    private const float SecondsPerLetter = 0.045f;

    /// <summary>Metres. Whoever stands further from the middle of the group has the camera while they speak.</summary>
    private const float Aside = 1;

    private readonly Dictionary<AvatarViewDescription, GameCharacterController> _participants = [];
    private readonly List<(CharacterModel Character, Vector3 Rotation)> _oldRotations = [];
    private readonly GameCharacterController _player;
    private readonly List<CharacterModel> _everybody;
    private readonly Vector3 _middlePoint;

    /// <param name="speakers">None for the player.</param>
    public ConversationCast(IEnumerable<AvatarViewDescription?> speakers, BattleController battle)
    {
        _player = battle.PlayerCharacter;
        foreach (var speaker in speakers.OfType<AvatarViewDescription>().Distinct())
            _participants[speaker] = battle.Characters.Values.FirstOrDefault(each => each.Model.AvatarView == speaker) ?? _player;
        _everybody = [.. _participants.Values.Append(_player).Distinct().Select(static each => each.Model)];
        _middlePoint = _everybody.Aggregate(Vector3.Zero, static (sum, each) => sum + each.Position) / _everybody.Count;
    }

    /// <summary>The first who speaks beside the player.</summary>
    public CharacterModel? Partner => _everybody.Find(static each => !each.IsPlayer);

    /// <param name="speaker">None for the player.</param>
    public GameCharacterController Find(AvatarViewDescription? speaker) =>
        speaker is not null && _participants.TryGetValue(speaker, out var found) && found.Alive() ? found : _player;

    public Vector3 PointToWatch(GameCharacterController speaker) =>
        Vector3.Distance(_middlePoint, speaker.Model.Position) > Aside ? speaker.Model.Position : _middlePoint;

    public void TurnToEachOther()
    {
        if (_everybody.Count < 2)
            return;
        foreach (var character in _everybody)
        {
            if (_participants.Values.Any(each => each.Model == character))
                _oldRotations.Add((character, character.Rotation));
            character.SetDirectionTo(_middlePoint);
        }

        // Bodies far from the player stand still, and the camera goes there all the same.
        foreach (var far in _participants.Values.Where(static each => each.CurrentMetronome is null))
            far.Movement.ForceSyncModelRotation();
    }

    /// <param name="speaker">Whose voice comes from the wireless doesn't move anybody's mouth.</param>
    /// <param name="line">What is said; longer lines take longer.</param>
    public static void Speak(GameCharacterController speaker, string line)
    {
        if (!speaker.Model.IsPlayer)
            speaker.ActiveSkeleton.Get<FaceMotion>()?.SpeaksUntil = speaker.Stage.Time.Now + line.Length * SecondsPerLetter;
    }

    public void TurnBack()
    {
        foreach (var (character, rotation) in _oldRotations)
            character.SetRotation(rotation);
    }
}
