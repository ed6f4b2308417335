/*
 * Manages a location's characters on top of the base collection: it restores them from saved
 * records, creates new ones or takes them from the live pool, and sweeps out the dead, the leaving
 * and the expired. The sweeps remove through the location and throw while the battle flag is set,
 * so SetBattle(false) has to come before them.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>The characters that belong to one location. All but those of other players are saved with it.</summary>
public sealed class LocationCharacters : LocationObjectCollection<CharacterModel>
{
    private readonly LocationModel _location;
    private readonly World _world;
    private bool _battle;

    public LocationCharacters(LocationObjectsData data, LocationModel location, World world)
        : base(data)
    {
        _location = location;
        _world = world;

        // Making them takes long, and most of the kept locations aren't entered again soon.
        RestoreLater(() =>
        {
            // Works on a copy, because entries that can't be restored are removed from the same
            // dictionary on the way.
            foreach (var (id, entry) in data.Objects.ToList())
            {
                if (entry.Item is CharacterData record && IsKnown(record))
                    Restore(new CharacterModel(world.References.Avatars[entry.DescriptionId], id, record, world));
                else
                    data.Objects.Remove(id);
            }
        });
    }

    public event Action<CharacterModel>? OnCreatedInLocation
    {
        add => OnCreated += value;
        remove => OnCreated -= value;
    }

    /// <summary>While a scene shows the characters, none may be cleared away behind its back.</summary>
    public void SetBattle(bool active) => _battle = active;

    [return: NotNullIfNotNull(nameof(settings))]
    public CharacterModel? CreateAvatar(CharacterSettings? settings)
    {
        if (settings == null)
            return null;

        // A pooled character is returned as it comes: the steps below, from the instance id to
        // Init and the placing, are skipped for it.
        if (settings.UseLivePoolTemplateObject && _location.Live?.Pool.TrySpawnFromPool(settings, out CharacterModel? pooled) == true)
            return pooled;

        var instanceId = settings.InstanceId ?? _world.WorldObjectSystem.GenerateInstanceId();
        var character = new CharacterModel(settings.Description, instanceId, new CharacterData(), _world);
        character.Init(settings);
        // Without this setting the character is initialised but not placed here, which leaves that
        // to the caller.
        if (settings.InitialPlaceToLocation)
            PlaceObjectToLocation(character);
        return character;
    }

    public void RemoveCharacterFromLocation(CharacterModel character) => Remove(character);

    public bool TryGetCharacterByInstanceId(string? id, [NotNullWhen(true)] out CharacterModel? character) => TryGet(id, out character);

    /// <summary>
    /// A dead ghost goes at once; another dead character stays for as long as CheckInventory
    /// returns true.
    /// </summary>
    public void ClearDeadCharacters() => ClearWhere(character => character.IsDead && (character.IsGhost || !character.CheckInventory()));
    public void ClearLeavingCharacters() => ClearWhere(character => character.IsLeaving);
    public void ClearExpired() => ClearWhere(character => character.AggressiveBot && IsExpiredBot(character));

    protected override LocationObjectItemData? CreateItemData(CharacterModel item) =>
        item.NetworkModel.NetSerialization ? null : item.CreateLocationObjectItemData();

    /// <summary>
    /// The avatar must exist in the references. A view is optional, but one that is named must
    /// exist too.
    /// </summary>
    private bool IsKnown(CharacterData record) =>
        _world.References.Avatars.ContainsKey(record.AvatarId ?? "")
        && (string.IsNullOrEmpty(record.AvatarViewId) || _world.References.AvatarsView.ContainsKey(record.AvatarViewId));

    /// <summary>
    /// Without an expire time, or without an AggressiveBot in the location, a bot counts as expired
    /// at once. With 0 or less it doesn't expire, and with 600 it does when more than 600 have
    /// passed since TsCreate.
    /// </summary>
    private bool IsExpiredBot(CharacterModel bot) =>
        _location.AggressiveBot?.Description.ExpireTime is not { } lifetime || (lifetime > 0 && _world.TsNow.Now - bot.TsCreate > lifetime);

    private void ClearWhere(Func<CharacterModel, bool> match)
    {
        if (_battle)
            throw new InvalidOperationException("off the battle methods is not allowed in battle mode");

        // The matches are collected before the first removal, since removing changes the
        // collection being searched.
        foreach (var character in GetValues().Where(match).ToList())
            _location.RemoveLocationObject(character);
    }
}
