namespace Murvel.Model.Shop;

[Flags]
public enum GiftReceiveStatus
{
    None = 0,
    ItemsReceived = 2,
    PetReceived = 4,
    WelcomeBackItemReceived = 8,
    MountReceived = 16,
    VipGoldReceived = 32,
    MurvelGainedReceived = 64,
    BattlepassPremiumReceived = 128,
}

/// <summary>What a batch of gifts brought, from which the client knows which notices to show.</summary>
public sealed class GiftsStateResult
{
    /// <summary>There was gold among them.</summary>
    public bool Result { get; set; }

    public GiftReceiveStatus GiftReceiveStatus { get; set; }
    public int VipGoldReceivedAmount { get; set; }

    /// <summary>The server's wallet has changed, and is to be read anew.</summary>
    public bool ServerTraderManagerRequestUserState { get; set; }
}
