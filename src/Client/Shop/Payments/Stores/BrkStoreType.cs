/*
 * Names the payment channels and maps each to the command with which the server checks its orders.
 * A new channel needs both an enum member and a case in GetPayCommand, which throws for a channel
 * it doesn't list.
 */
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>The numbers appear in logs.</summary>
public enum BrkStoreType
{
    /// <summary>
    /// Values are implicit and count up from 0, so Editor is 1 and RuStoreIosWeb is 18. Inserting
    /// or moving a member renumbers those after it and changes what logged numbers mean; new ones
    /// belong at the end.
    /// </summary>
    None,
    Editor,
    GooglePlay,
    AppleAppStore,
    Xsolla,
    Aghanim,
    WebGLAghanim,
    CafeBazaar,
    Myket,
    Huawei,
    Samsung,
    RuStore,
    Steam,
    YandexWebGl,
    VKWebGl,
    OKWebGl,
    UWP,
    Amazon,
    RuStoreIosWeb,
}

/// <summary>
/// None and WebGLAghanim have no case and end in ArgumentOutOfRangeException.
/// </summary>
public static class BrkStoreExtensions
{
    /// <summary>The command by which the server checks an order of that store.</summary>
    public static CommandType GetPayCommand(this BrkStoreType storeType) => storeType switch
    {
        BrkStoreType.Editor => CommandType.transaction_diag_pay,
        BrkStoreType.GooglePlay => CommandType.transaction_pay,
        BrkStoreType.AppleAppStore => CommandType.transaction_ios_pay,
        BrkStoreType.Xsolla => CommandType.transaction_pay_xsolla,
        BrkStoreType.Aghanim => CommandType.transaction_pay_aghanim,
        BrkStoreType.CafeBazaar => CommandType.transaction_pay_iran,
        BrkStoreType.Myket => CommandType.transaction_pay_myket,
        BrkStoreType.Huawei => CommandType.transaction_pay_huawei,
        BrkStoreType.Samsung => CommandType.transaction_pay_samsung,
        BrkStoreType.RuStore or BrkStoreType.RuStoreIosWeb => CommandType.transaction_pay_rustore,
        BrkStoreType.Steam => CommandType.transaction_pay_steam,
        BrkStoreType.YandexWebGl => CommandType.transaction_pay_yandex,
        BrkStoreType.VKWebGl => CommandType.transaction_pay_vk,
        BrkStoreType.OKWebGl => throw new ArgumentException("OKWebGl not supported, you should not be here!", nameof(storeType)),
        BrkStoreType.UWP => CommandType.transaction_pay_uwp,
        BrkStoreType.Amazon => CommandType.transaction_pay_amazon,
        _ => throw new ArgumentOutOfRangeException(nameof(storeType)),
    };
}
