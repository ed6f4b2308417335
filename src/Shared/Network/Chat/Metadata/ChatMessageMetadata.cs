namespace Murvel.Shared.Network.Chat;

/// <summary>What a message tells besides its text, as JSON under the names of the fields.</summary>
public sealed class ChatMessageMetadata
{
    /// <summary>The text is a term, whose translation takes these.</summary>
    public List<string>? FormattedMessageArgs { get; set => field = WithoutNulls(value); }

    /// <summary>In a clan's channel: the sender, as the clan knows them.</summary>
    public string? ClanMemberId { get; set; }

    public AssaultChatData? AssaultData { get; set; }

    public ClanDivisionChatData? DivisionData { get; set; }

    public List<AchievementChatData>? AchievementData { get; set => field = WithoutNulls(value); }

    public bool IsEmpty() =>
        FormattedMessageArgs is not { Count: > 0 } && string.IsNullOrEmpty(ClanMemberId) && AssaultData is null && DivisionData is null
        && AchievementData is not { Count: > 0 };

    /// <summary>Somebody else's client may have written anything.</summary>
    private static List<T>? WithoutNulls<T>(List<T>? values) where T : class => values?.FindAll(static value => value is not null);
}

/// <summary>Of a message about an assault: which it was, and what was carried off.</summary>
public sealed class AssaultChatData
{
    public string? AssaultId { get; set; }

    public TransferredResourceData? TransferredResource { get; set; }
}

public sealed class TransferredResourceData
{
    /// <summary>A resource or an item.</summary>
    public string? Id { get; set; }

    public int Amount { get; set; }

    /// <summary>What it was taken from; empty if the message names the resource instead.</summary>
    public string? BuildingId { get; set; }
}

/// <summary>Where the sender's clan stands in its ladder.</summary>
public sealed class ClanDivisionChatData
{
    public string? LadderId { get; set; }

    public int Division { get; set; }
}

/// <summary>An achievement that the sender shows off.</summary>
public sealed class AchievementChatData
{
    public string? AchievementId { get; set; }

    public int Stage { get; set; }
}
