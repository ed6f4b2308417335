using System.Text.Json;
using System.Threading.RateLimiting;
using Murvel.Shared.Network.Chat;

namespace Murvel.Server.Company;

/// <summary>What players may post, and how often.</summary>
public sealed class ChatPosts(TimeProvider time) : IDisposable
{
    // Characters.
    public const int LongestName = 64;
    public const int LongestText = 300;
    private const int LongestMetadata = 2000;

    private const int MostAchievements = 16;

    /// <summary>The first keeps others' screens readable, the others the database small: one caller may have many accounts.</summary>
    private readonly PartitionedRateLimiter<ChatPlayer> _posts = PartitionedRateLimiter.CreateChained(
        Limit(static player => player.Uid, posts: 8, oneMoreIn: TimeSpan.FromSeconds(2)),
        Limit(static player => player.Uid, posts: 1000, oneMoreIn: TimeSpan.FromSeconds(90)),
        Limit(static player => player.Network, posts: 3000, oneMoreIn: TimeSpan.FromSeconds(5)));

    /// <summary>False for one who has posted too much lately, with the time from which they can go on, in Unix seconds.</summary>
    public bool MayPost(ChatPlayer player, out long muteEndTs)
    {
        using var permit = _posts.AttemptAcquire(player);
        var wait = permit.TryGetMetadata(MetadataName.RetryAfter, out var after) ? after : TimeSpan.Zero;
        muteEndTs = (time.GetUtcNow() + wait).ToUnixTimeSeconds() + 1;
        return permit.IsAcquired;
    }

    public void Dispose() => _posts.Dispose();

    public static bool IsSensible(ChatMessage message) =>
        !string.IsNullOrWhiteSpace(message.Text) && message.Text.Length <= LongestText
        && message.SenderName is null or { Length: <= LongestName } && message.Metadata is null or { Length: <= LongestMetadata };

    private static PartitionedRateLimiter<ChatPlayer> Limit(Func<ChatPlayer, string> keyOf, int posts, TimeSpan oneMoreIn) =>
        PartitionedRateLimiter.Create((ChatPlayer player) => RateLimitPartition.GetTokenBucketLimiter(keyOf(player), _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = posts,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = oneMoreIn,
        }));

    /// <summary>Of what a client attaches, others get only what it may tell of its own player.</summary>
    /// <param name="clanMemberId">The player's in whose clan's channel the message goes, if in any.</param>
    public static string? CleanMetadata(string? metadata, string? clanMemberId)
    {
        ChatMessageMetadata? sent = null;
        try
        {
            sent = string.IsNullOrWhiteSpace(metadata) ? null : JsonSerializer.Deserialize(metadata, ChatJson.Default.ChatMessageMetadata);
        }
        catch (JsonException)
        {
            // Then it tells nothing.
        }

        var clean = new ChatMessageMetadata
        {
            ClanMemberId = clanMemberId,
            DivisionData = sent?.DivisionData,
            AchievementData = sent?.AchievementData?.Take(MostAchievements).ToList(),
        };
        return clean.IsEmpty() ? null : JsonSerializer.Serialize(clean, ChatJson.Default.ChatMessageMetadata);
    }
}
