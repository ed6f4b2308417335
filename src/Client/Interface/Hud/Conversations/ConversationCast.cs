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
    /// <summary>Metres. Whoever is further away speaks from afar, and the camera stays with the player.</summary>
    private const float Earshot = 15;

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
        _everybody = [.. _participants.Values.Append(_player).Distinct().Where(IsHere).Select(static each => each.Model)];
        _middlePoint = _everybody.Aggregate(Vector3.Zero, static (sum, each) => sum + each.Position) / _everybody.Count;
    }

    /// <param name="speaker">None for the player.</param>
    public GameCharacterController Find(AvatarViewDescription? speaker) =>
        speaker is not null && _participants.TryGetValue(speaker, out var found) && found.Alive() ? found : _player;

    /// <summary>The middle of the group, unless the speaker stands apart from it.</summary>
    public Vector3 PointToWatch(GameCharacterController speaker) =>
        IsHere(speaker) && Vector3.Distance(speaker.Model.Position, _middlePoint) > 1 ? speaker.Model.Position : _middlePoint;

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

    public void TurnBack()
    {
        foreach (var (character, rotation) in _oldRotations)
            character.SetRotation(rotation);
    }

    private bool IsHere(GameCharacterController speaker) =>
        Vector3.Distance(speaker.Model.Position, _player.Model.Position) < Earshot;
}
