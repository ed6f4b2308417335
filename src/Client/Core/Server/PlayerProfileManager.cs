/*
 * Posts a request for a player's public profile and hands the result to a callback, answering from
 * a small in-memory list when a fresh enough entry is there. GetProfile looks in the list first;
 * on a miss, Store turns the reply into a model, appends it and trims the list, so its order is
 * also its age. A failed reply reaches the callback as null and leaves the list as it was. GetMock
 * builds the same kind of model from the local game, with no request and no caching.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Fetches the public profiles of other players, and keeps the last few for a while.</summary>
public sealed class PlayerProfileManager(ServerLine line, World world)
{
    private const int MaxProfilesCached = 10;

    /// <summary>Seconds.</summary>
    private const double CachedProfileExpiration = 600;

    /// <summary>From the oldest.</summary>
    private readonly List<PlayerProfileCacheItem> _cacheQueue = [];

    /// <summary>A sample for work without a server: the own player, under that uid.</summary>
    public static PlayerProfileModel GetMock(GameManager gameManager, string publicUid)
    {
        var (world, character) = (gameManager.World!, gameManager.Player!.Character);
        RawList equip = [.. character.Equip.InventoryParts.Select(DescribeEquip)];
        var player = new RawNode
        {
            ["nickname"] = world.Player.Name,
            ["level"] = world.Player.Level,
            ["health"] = character.Stats.Health.Maximum,
            ["stats"] = new RawNode { ["strength"] = 0, ["dexterity"] = 0, ["stamina"] = 0, ["wisdom"] = 0 },
            ["customization"] = new RawNode(),
            ["equip"] = equip,
        };
        return new PlayerProfileModel(
            new RawNode { ["public_uid"] = publicUid, ["build_version"] = gameManager.Settings.BuildVersion, ["player"] = player }, world);
    }

    /// <param name="publicUid">Null gets no profile.</param>
    /// <param name="onSuccess">Gets null if there is no such profile, or no answer.</param>
    public void GetProfile(string? publicUid, Action<PlayerProfileModel?> onSuccess)
    {
        // A hit calls back before GetProfile returns. An entry aged exactly 600 seconds no longer
        // counts; it stays in the list until a new reply replaces it or the trim drops it.
        if (_cacheQueue.Find(item => item.Profile.PublicUid == publicUid) is { } cached
            && world.TsNow.Now - cached.CachedTs < CachedProfileExpiration)
        {
            line.Log.Info($"Return cached profile \"{publicUid}\"");
            onSuccess(cached.Profile);
            return;
        }

        line.Log.Info($"Request profile \"{publicUid}\"");
        if (publicUid is null)
        {
            line.Log.Error("Player profile publicUid is null \"{0}\"");
            onSuccess(null);
            return;
        }

        var fields = new Dictionary<string, string?> { ["public_uid"] = publicUid, ["build_version"] = line.Manager.Settings.BuildVersion };
        // The success flag is ignored because Store judges the reply itself: without an "ok"
        // result it gives null.
        line.Post(line.Urls.UrlV2Server, CommandType.get_public_profile_view, fields, (_, reply) => onSuccess(Store(publicUid, reply)), log: true);
    }

    private static RawNode DescribeEquip(IInventory inventory)
    {
        var cells = new RawNode();
        foreach (var cell in inventory.Cells.Where(cell => !cell.IsEmpty()))
        {
            // The cell is written to JSON and read back, which gives the raw nodes that a parsed
            // reply would hold.
            var text = DataUtil.DataToJsonStr(DataToJsonGen.SerializeInventoryCellData, new InventoryCellData { Stack = cell.Stack!.GetData() });
            cells[cell.Id] = JSONUtil.ReadJsonUnwrap(text);
        }

        return new RawNode { ["id"] = inventory.Id, ["cells"] = cells };
    }

    private PlayerProfileModel? Store(string publicUid, RawNode reply)
    {
        if (!reply.IsOk() || reply.GetValueOrDefault("data") is not RawNode data)
        {
            line.Log.Error(reply.Text("error"));
            return null;
        }

        try
        {
            var profile = new PlayerProfileModel(data, world);
            // Runs only once the model is built, so a bad reply can't push out a good entry.
            // Removing the old entry first puts the renewed one at the end.
            _cacheQueue.RemoveAll(item => item.Profile.PublicUid == publicUid);
            _cacheQueue.Add(new PlayerProfileCacheItem(world.TsNow.Now, profile));
            // Drops from the front, the oldest: 11 entries lose 1, while 4 give Max(0, -6) = 0 and
            // lose none.
            _cacheQueue.RemoveRange(0, Math.Max(0, _cacheQueue.Count - MaxProfilesCached));
            return profile;
        }
        catch (Exception e)
        {
            line.Log.Exception(e); // It is made of another player's save, which may hold anything.
            return null;
        }
    }
}
