/*
 * Checks the client's records of social accounts without a running game. SocialConnect fills the
 * given dictionary with one record per provider, keeps the local name in step with the platform's
 * account and raises OnChange. The kinds of SocialData below it are checked by the events they
 * raise and their order.
 */
using Murvel.Client.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Tests.Support;

public class SocialConnectTests
{
    private readonly Dictionary<string, SocialConnectData> _saved = [];

    /// <summary>
    /// On Android the store decides whether a platform account comes first, on the iPhone it is
    /// "gc" even with GPGS configured, and elsewhere there is none. The order of the keys is part
    /// of the check.
    /// </summary>
    [Theory]
    [InlineData(SocialPlatform.Android, TypeSocial.GPGS, "gpgs local telegram vk facebook")]
    [InlineData(SocialPlatform.Android, TypeSocial.CafeBazaar, "telegram local vk facebook")]
    [InlineData(SocialPlatform.IPhone, TypeSocial.GPGS, "gc local telegram vk facebook")]
    [InlineData(SocialPlatform.Other, TypeSocial.GPGS, "local telegram vk facebook")]
    public void AddsARecordForEachProviderOfTheBuild(SocialPlatform platform, TypeSocial store, string records)
    {
        _ = new SocialConnect(_saved, platform, store);
        Assert.Equal(records, string.Join(' ', _saved.Keys));
    }

    [Fact]
    public void TheLocalNameFollowsThePlatformsAccount()
    {
        var social = new SocialConnect(_saved, SocialPlatform.Android, TypeSocial.GPGS);
        var changes = 0;
        social.OnChange += () => changes++;
        social.UpdateSocialData(TypeSocial.GPGS, new Dictionary<string, object> { ["gpgs_name"] = "Ann" });
        // An update without a name empties the platform's own name, but the local record keeps
        // "Ann". Each of the two updates raises OnChange once.
        social.UpdateSocialData(TypeSocial.GPGS, new Dictionary<string, object>());
        Assert.Equal(("", "Ann", 2), (social.Data[TypeSocial.GPGS].Name, social.Data[TypeSocial.Local].Name, changes));

        // A name alone doesn't make an account connected; a uid does.
        Assert.False(social.IsSocialConnected(TypeSocial.GPGS));
        social.Data[TypeSocial.GPGS].SetUid("7");
        Assert.True(social.IsValidId(TypeSocial.GPGS, "7") && !social.IsValidId(TypeSocial.GPGS, "8") && !social.IsSocialConnected(TypeSocial.Vk));
    }

    [Fact]
    public void EachKindTellsInItsOwnWayWhatChanged()
    {
        var events = new List<string>();
        var vk = Listen(new VkSocialData("vk", new SocialConnectData()));
        vk.UpdateData(new Dictionary<string, object> { ["first_name"] = "Ann" });
        // Missing fields count as empty: "Ann" without a last name keeps the space after it, and
        // the photo is reported as an empty address.
        Assert.Equal(["changed", "name Ann ", "changed", "photo "], events);

        events.Clear();
        // The local kind tells of clearing by plain changes only, with no name or photo event.
        Listen(new LocalSocialData("local", new SocialConnectData())).Clear();
        Assert.Equal(["changed", "changed", "changed", "changed"], events);

        SocialData Listen(SocialData data)
        {
            data.OnChanged += () => events.Add("changed");
            data.OnChangeName += name => events.Add("name " + name);
            data.OnChangePhotoUrl += url => events.Add("photo " + url);
            return data;
        }
    }
}
