using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The name over a person or a working pet.</summary>
public sealed class CharacterMarkerNameController : CharacterMarkerPart, ICharacterEventSpecName, IPetEventSpecName, IPlayerEventSpecName
{
    /// <summary>Metres from the player, within which workers have their names: in a busy yard these would cover each other.</summary>
    private const float WorkerRange = 5;

    [Authored] private Text _nameText;

    /// <summary>How much fainter each further worker at one place is named.</summary>
    [Authored] private float _alphaThreshold = 0.2f;

    private PetModel? _petModel;
    private bool _isFar;

    /// <summary>It stands for the player on the grounds of the clan.</summary>
    private bool _isOwnClanPvPDefender;

    public void ReceiveUpdateState() => UpdateState();

    public void ReceiveActiveWorkChanged(CharacterModel character) =>
        _nameText.SetAlpha(_isFar ? 0 : character.Worker is { IsActiveWork: true } worker ? 1 - _alphaThreshold * worker.WorkerIndex : 1);

    protected override void OnInit()
    {
        Model.EventDispatcher.Register((ICharacterEventSpecName)this);
        Model.TryGetPetModel(out _petModel);
        _petModel?.EventDispatcher.Register((IPetEventSpecName)this);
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
        if (_isOwnClanPvPDefender)
            Manager.RunningPlayer.EventDispatcher.Unregister((IPlayerEventSpecName)this);
    }

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;

        var isFar = _petModel is { IsWorker: true } && Vector3.Distance(Player.Character.Position, Model.Position) > WorkerRange;
        if (isFar == _isFar)
            return;

        _isFar = isFar;
        ReceiveActiveWorkChanged(Model);
    }

    protected override void UpdateState()
    {
        // The health bar of a pet at a player's side has its name already.
        var isNamed = _petModel is { IsWorker: true }
            || Model.AvatarView.ShowName && _petModel is not { IsSpawnedPet: true } && !Model.NetworkModel.IsPet;
        var shown = IsVisible && isNamed && (!Model.IsDead || Model.IsClanPvP);
        Owner.SetActive(shown);
        if (shown)
            _nameText.SetLocalizedText(ShownName);
    }
}
