namespace Murvel.Shared.Network;

/// <summary>The providers that a player can sign in with, and the stores that a build is made for.</summary>
public enum TypeSocial
{
    GameCenter = 0,
    Facebook = 1,
    Vk = 2,
    Twitter = 3,
    GPGS = 4,
    Local = 5,
    WebglLocal = 6,
    Aghanim = 7,
    Amazon = 8,
    Huawei = 9,
    Samsung = 10,
    CafeBazaar = 11,
    Telegram = 12,
    WinStore = 13,
    Steam = 14,
    Myket = 15,
    Yandex = 16,
    RuStore = 17,
    Ok = 18,
    Macos = 19,
    None = 20,
}
