/*
 * Finds the version gifts that are due, chooses a variant by the player's story level and applies
 * its content. The saved dictionary, keyed by gift id, is what makes a gift count as given: IsDue
 * looks for the key and Record creates it. The same record is then filled with the items given,
 * and marked if applying them throws, without stopping the gifts that follow.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Shop;

/// <summary>Grants the gifts that come with versions of the game, each once.</summary>
public sealed class VersionGiftsModel(Dictionary<string, VersionGiftsData> data, World world)
{
    /// <summary>Null if there was nothing to give.</summary>
    public GiftsStateResult? ProcessVersionGifts()
    {
        GiftsStateResult? result = null;
        foreach (var gift in world.References.VersionGifts.Values.Where(IsDue))
        {
            var variant = gift.ChooseVariant(world.Player.BattlepassLevel);
            // Left unrecorded, so the gift is tried again next time. With SingleTryOnLaunch it
            // goes on without a variant instead: it is recorded, gives nothing and is no longer
            // due.
            if (variant is null && !gift.SingleTryOnLaunch)
                continue;

            // Recorded first, so that a gift that fails halfway isn't given twice.
            var record = Record(gift, variant);
            try
            {
                foreach (var item in GetContent(variant))
                    Apply(item, record, result ??= new());
            }
            catch (Exception e)
            {
                record.ApplyFailed = true;
                GameLog.Error($"The version gift {gift.Id} failed", e);
            }
        }
        return result;
    }

    /// <summary>
    /// Both version ranges are compared with the gift's own limits: the first launch may equal its
    /// maximum, while the build has to be below EndGiftVersion.
    /// </summary>
    private bool IsDue(VersionGiftDescription gift)
    {
        var build = new Version(world.InstanceInfo.BuildVersion);
        return !data.ContainsKey(gift.Id)
            && new Version(world.Player.GetFirstLaunchVersion()) <= gift.MaxFirstLaunchVersion
            && gift.StartGiftVersion <= build
            && build < gift.EndGiftVersion;
    }

    private VersionGiftData Record(VersionGiftDescription gift, VersionGiftVariantDescription? variant)
    {
        var running = world.InstanceInfo;
        var record = new VersionGiftData
        {
            Ts = world.TsNow.Now,
            TakeDataVersion = new()
            {
                Version = MigrationManager.GetLastVersion(),
                BuildNumber = running.BuildNumber,
                BuildVersion = running.BuildVersion,
                Platform = running.CurrentPlatform,
                SocialType = running.ConfiguredSocialType.ToString(),
            },
            ContentVersion = gift.ContentVersion,
            GiftVariantId = variant?.Id ?? "",
        };
        data.GetOrCreate(gift.Id).Stat.Add(record);
        return record;
    }

    /// <summary>
    /// No variant or no content gives an empty sequence; the result then isn't created for this
    /// gift.
    /// </summary>
    private IEnumerable<GiftData> GetContent(VersionGiftVariantDescription? variant) => variant is { GenericBattlepassGift9001: true }
        ? BattlepassMainPassRewardsMigrationMock.GenerateGiftItems(world)
        : variant?.GiftContent?.Batch.SelectMany(list => list.Gifts) ?? [];

    private void Apply(GiftData gift, VersionGiftData record, GiftsStateResult result)
    {
        const string Context = PlayerGiftsModel.Compensation;
        string id = gift.ItemId ?? "";
        bool isVip = world.References.CompensationVips.ContainsKey(id);
        // A pet is recorded under its ProtoPetId, or its PetDescriptionId if that is empty, and
        // counts as 1, as does a VIP id.
        var (key, count) = gift.Pet is { } pet
            ? ((string.IsNullOrEmpty(pet.ProtoPetId) ? pet.PetDescriptionId : pet.ProtoPetId) ?? "", 1)
            : (id, isVip ? 1 : gift.Count);
        // Gifts with the same key are summed: 2 and then 3 are recorded as 5.
        record.Items[key] = record.Items.GetValueOrDefault(key) + count;

        var gifts = world.Player.PlayerGifts;
        gifts.ApplyPetGift(result, gift, Context, Context);
        // Gold and VIP ids are recorded but not applied here, and a gift with just a pet has no id
        // to apply.
        if (id is not ("" or Player.GoldResourceId) && !isVip)
            gifts.ApplyGoods(result, gift, Context);
    }
}
