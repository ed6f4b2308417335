/*
 * Registers the character with the battle's list on the first metronome that isn't null, and takes
 * it off when null comes. The metronome itself isn't kept: only its presence counts, and a second
 * one changes nothing while the registration stands. The index tells the two states apart, as a
 * negative one means not registered.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Keeps a character's model among those that the battle ticks, for as long as the character has a metronome.</summary>
public sealed class CharacterActionUpdateListAttachmentObject(BattleController battleController, CharacterModel character)
{
    private BattlePartialCharactersController? _list;
    private int _updateListIndex = -1;

    public CharacterModel Item => character;

    public void SetMetronome(CyclesMetronome? metronome)
    {
        if (metronome is null)
        {
            Reset();
        }
        else if (!battleController.PartialCharactersController.IsInitialised)
        {
            const string Error = "BattleController is not initialized yet, running engine before battle init is prohibited";
            DevelopmentBuild.Fail(Error);
            GameLog.Error(Error);
        }
        else if (_updateListIndex < 0)
        {
            _list = battleController.PartialCharactersController;
            _updateListIndex = _list.RegisterUpdateList(this);
        }
    }

    public void Reset()
    {
        // Goes to the list that gave the index. What that returns becomes the new index, and only
        // a negative one lets SetMetronome register again.
        if (_list is not null && _updateListIndex >= 0)
            _updateListIndex = _list.UnregisterUpdateList(_updateListIndex);
    }
}
