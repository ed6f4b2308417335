/*
 * Works out who a character is from its saved record, its creature type's description and a few
 * live overrides. The constructor calls LoadOverrides, which drops saved ids that the references
 * no longer know and then sets the relation, the role and the view. The relation has two layers, a
 * primary one and a temporary one for catching, and the GetRelationTo overloads look up the table
 * with the one in force. Names and behaviour fall through from the most specific source to the
 * creature type's own.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Relation = Murvel.Model.Characters.BehaviourRelationsDescription.Relation;
using RuleInfo = Murvel.Model.Characters.BehaviourRelationsDescription.RuleInfo;

namespace Murvel.Model.Characters;

/// <content>Who the character is: its name, role and behaviour, and how it stands towards others.</content>
public sealed partial class CharacterModel
{
    private Relation _primaryRelation;
    /// <summary>
    /// Null means no override. It is kept in this field and not written to the record, so it does
    /// not survive a reload.
    /// </summary>
    private Relation? _catchingRelation;

    public event Action? OnNameChanged;
    public event Action? OnChangeBehaviourRelation;

    public AvatarRoleDescription? AvatarRole { get; private set; }
    public AvatarViewDescription AvatarView { get; private set; }
    public double TsCreate { get => _data.TsCreate; set => _data.TsCreate = value; }

    /// <summary>Which of the view's models is shown.</summary>
    public int PrefabIndex => _data.PrefabIndex;

    public string? MemberUid => NetworkModel.MemberUid;
    public bool IsClanPvP => !string.IsNullOrEmpty(MemberUid);
    public bool IsNetworkCharacter => !IsPlayer && (AvatarDescription == References.Multiplayer.NetAvatar || NetworkModel.IsPet);
    public bool IsGhost => AvatarDescription.IsGhost;
    public bool IsDeadGhost => IsGhost && IsDead;
    public bool IsLeaving => _data.IsLeaving;
    public bool InvasionAttacker => _data.InvasionAttacker;
    public bool AggressiveBot => _data.AggressiveBot;
    public bool CursedNexusPooledEnemy => _data.CursedNexusPooledEnemy;

    /// <summary>Whether it is the pet at the player's side.</summary>
    public bool IsCurrentPet => IsPet && _world.Player.Pets.Pets.PetCharacter == this;

    /// <summary>A given name, or else a localization term.</summary>
    public string Name
    {
        // The first source that applies wins: a pet's given name, then the player's name (also for
        // a clan character whose member uid is the player's own), then the saved name, and last
        // the view's name.
        get
        {
            if (TryGetPetModel(out var pet) && !string.IsNullOrEmpty(pet.Name))
                return pet.Name;
            if (IsPlayer || IsClanPvP && MemberUid == _world.Clans.MyClan?.PlayerUid)
                return _world.Player.Name;

            return string.IsNullOrEmpty(_data.Name.Value) ? AvatarView.Name : _data.Name.Value;
        }
    }

    /// <summary>
    /// For these kinds of character a name that differs from the view's is shown as it stands. Any
    /// other name goes through translation, so a name saved on an ordinary creature is treated as a
    /// term.
    /// </summary>
    public string LocalizedName => (AvatarView.IsRandomName || IsPlayer || IsPet || IsNetworkCharacter) && Name != AvatarView.Name
        ? Name
        : _world.Providers.Localization.GetTranslation(Name);

    public string DbgShortString => field ??= IsPlayer ? "player" : $"{AvatarId} {InstanceId}";

    /// <summary>The relation in force: its own, unless it is inside a catch ball.</summary>
    public Relation BehaviourRelation => _catchingRelation ?? _primaryRelation;

    public bool TryGetPetModel([NotNullWhen(true)] out PetModel? pet)
    {
        // Assigned first because a character that is not a pet skips the lookup, and the out
        // parameter would then have no value.
        pet = null;
        return IsPet && _world.Player.Pets.Pets.TryGetPetByPetInstanceId(_petInstanceId, out pet);
    }

    public void SetName(string? name)
    {
        _data.Name.Value = name;
        OnNameChanged?.Invoke();
        EventDispatcher.ProxyOnModelNameChanged();
    }

    public void SetLeaving(bool leaving) => _data.IsLeaving = leaving;
    public void SetAggressiveBotMark(bool marked) => _data.AggressiveBot = marked;
    public void SetCursedNexusPooledEnemy(bool pooled) => _data.CursedNexusPooledEnemy = pooled;

    public void SetAvatarRole(AvatarRoleDescription? role)
    {
        AvatarRole = role;
        _data.AvatarRoleId = role?.Id;
    }

    /// <param name="relation">The character's own relation from now on.</param>
    /// <param name="remember">Whether it is saved.</param>
    [MemberNotNull(nameof(_primaryRelation))]
    public void SetBehaviourRelation(Relation relation, bool remember)
    {
        _primaryRelation = relation;
        // Without this the saved id stays as it was, so SetupPrimaryBehaviourRelation can return
        // to it later.
        if (remember)
            _data.BehaviourRelationId = relation.Id;
        // Raised even while a catching relation hides the new primary one, so a listener has to
        // read BehaviourRelation to learn which is in force.
        OnChangeBehaviourRelation?.Invoke();
    }

    public void SetCatchingBehaviourRelation(Relation? relation)
    {
        _catchingRelation = relation;
        OnChangeBehaviourRelation?.Invoke();
    }

    /// <summary>Goes back to the saved relation, or to that of the creature type.</summary>
    [MemberNotNull(nameof(_primaryRelation))]
    public void SetupPrimaryBehaviourRelation() => SetBehaviourRelation(
        References.BehaviourRelations.Relations.GetValueOrDefault(_data.BehaviourRelationId ?? "") ?? AvatarDescription.BehaviourRelation,
        remember: false);

    public RuleInfo GetRelationTo(CharacterModel other) => GetRelationTo(other.BehaviourRelation);
    public RuleInfo GetRelationTo(AvatarDescription other) => GetRelationTo(other.BehaviourRelation);
    public RuleInfo GetRelationTo(LocationModel other) => GetRelationTo(other.Description.BehaviourRelation);

    public BehaviourDescription? GetBehaviourImmutable()
    {
        // The indexer throws on an unknown id, so a saved id must exist in the references.
        // LoadOverrides clears stale ones on load.
        if (!string.IsNullOrEmpty(_data.BehaviourId))
            return References.Behaviours[_data.BehaviourId];
        // A free pet, or one that is not found among the player's pets, falls through to the
        // creature type's own behaviour.
        if (TryGetPetModel(out var pet) && !pet.IsFree)
            return pet.IsWorker ? AvatarDescription.PetWorkerBehaviour : AvatarDescription.PetBattleBehaviour;

        return AvatarDescription.Behaviour;
    }

    /// <summary>Whether its behaviour may run.</summary>
    public bool CheckBehaviourLive() => !IsDead && !(IsPet && States.Wounded.Activated);

    /// <summary>
    /// The first key is this character's relation in force and the second is the other side's.
    /// Asking from the other side swaps the keys, so the two answers may differ.
    /// </summary>
    private RuleInfo GetRelationTo(Relation other) => References.BehaviourRelations.RelationTableLookup[BehaviourRelation][other];

    /// <summary>Takes the saved overrides of the creature type, and forgets those that the design no longer has.</summary>
    [MemberNotNull(nameof(_primaryRelation), nameof(AvatarView))]
    private void LoadOverrides()
    {
        if (!References.Behaviours.ContainsKey(_data.BehaviourId ?? ""))
            _data.BehaviourId = null;
        // Must come before SetupAvatarViewDescription, whose indexer would throw on an id that is
        // gone. Null makes it use the creature type's view.
        if (!References.AvatarsView.ContainsKey(_data.AvatarViewId ?? ""))
            _data.AvatarViewId = null;
        SetupPrimaryBehaviourRelation();
        // An unknown role id gives null, which SetAvatarRole writes back to the record, and so the
        // stale id is forgotten.
        SetAvatarRole(References.AvatarRoles.GetValueOrDefault(_data.AvatarRoleId ?? ""));
        SetupAvatarViewDescription();
    }

    [MemberNotNull(nameof(AvatarView))]
    private void SetupAvatarViewDescription()
    {
        AvatarView = References.AvatarsView[_data.AvatarViewId ?? AvatarDescription.AvatarViewId];
        // The mark is put on ghosts and on creatures whose view has no use after death. The dead
        // are skipped, so loading a corpse does not suppress its loot here.
        if (!IsPlayer && !IsDead && (!AvatarView.UseAfterDeath || IsGhost))
            SetLootDroppingSuppression();
        // With 3 prefabs a saved index of 5 becomes 2. With none, the inner Max lifts the upper
        // bound from -1 to 0, because Clamp throws when the maximum is below the minimum.
        _data.PrefabIndex = Math.Clamp(_data.PrefabIndex, 0, Math.Max(AvatarView.Prefabs.Count - 1, 0));
    }
}
