/*
 * Writes the character's name and decides when it is seen. OnInit registers with the character,
 * with its pet model if there is one, and with the running player if this is their own defender;
 * OnDispose leaves the same sources. Work changes touch only the alpha, other updates go through
 * UpdateState.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The name over a person or a working pet.</summary>
public sealed class CharacterMarkerNameController : CharacterMarkerPart, ICharacterEventSpecName, IPetEventSpecName, IPlayerEventSpecName
{
    [Authored] private Text _nameText;

    /// <summary>How much fainter each further worker at one place is named.</summary>
    [Authored] private float _alphaThreshold = 0.2f;

    private PetModel? _petModel;

    /// <summary>It stands for the player on the grounds of the clan.</summary>
    private bool _isOwnClanPvPDefender;

    public void ReceiveUpdateState() => UpdateState();

    /// <summary>
    /// With a threshold of 0.2, worker index 0 gives an alpha of 1 and index 2 gives 0.6. Whoever
    /// isn't at work gets 1.
    /// </summary>
    public void ReceiveActiveWorkChanged(CharacterModel character) =>
        _nameText.SetAlpha(character.Worker is { IsActiveWork: true } worker ? 1 - _alphaThreshold * worker.WorkerIndex : 1);

    protected override void OnInit()
    {
        Model.EventDispatcher.Register((ICharacterEventSpecName)this);
        Model.TryGetPetModel(out _petModel);
        _petModel?.EventDispatcher.Register((IPetEventSpecName)this);
        // The pattern demands a uid that isn't empty; otherwise a null uid would equal that of a
        // player without a clan.
        _isOwnClanPvPDefender = Model.MemberUid is [_, ..] uid && uid == Manager.ClanManager.MyClan?.PlayerUid;
        if (_isOwnClanPvPDefender)
            Manager.RunningPlayer.EventDispatcher.Register((IPlayerEventSpecName)this);
        Listen(typeof(Translator), nameof(Translator.OnLocalize), UpdateState);
        ReceiveActiveWorkChanged(Model);
    }

    protected override void OnDispose()
    {
        Model.EventDispatcher.Unregister((ICharacterEventSpecName)this);
        _petModel?.EventDispatcher.Unregister((IPetEventSpecName)this);
        // Uses the answer stored by OnInit, so that the two calls match even if the clan has
        // changed since.
        if (_isOwnClanPvPDefender)
            Manager.RunningPlayer.EventDispatcher.Unregister((IPlayerEventSpecName)this);
    }

    /// <summary>
    /// A working pet is named even if its avatar view says no. The dead lose their names except in
    /// clan PvP, and as they have no health bar, the name can return there.
    /// </summary>
    protected override void UpdateState()
    {
        // A health bar has the name already.
        var shown = IsVisible && (_petModel is { IsWorker: true } || Model.AvatarView.ShowName) && !HasHealthBar && (!Model.IsDead || Model.IsClanPvP);
        Owner.SetActive(shown);
        if (shown)
            _nameText.SetLocalizedText(ShownName);
    }
}
