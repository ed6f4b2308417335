using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

public static class SocialProviders
{
    /// <returns>The sign-in of the platform that the build is made for; none where it has no accounts of its own, as on a desktop.</returns>
    public static AbstractSocialService? Create(GameManager manager)
    {
        if (manager.Settings.Development.TestSignIn is { } test)
            return test();

        var outside = manager.Settings.Outside;
        return (manager.Settings.Platform, manager.Settings.ConfiguredSocialType) switch
        {
            (SocialPlatform.Android, TypeSocial.GPGS or TypeSocial.Samsung) when outside.GameServices is { } sdk => new GpgsSocialService(manager, sdk),
            (SocialPlatform.Android, TypeSocial.Amazon) when outside.StoreAccount is { } sdk => new AmazonSocialService(manager, sdk),
            (SocialPlatform.IPhone, _) => new GcSocialService(manager, outside.GameCenter ?? new GameCenterNativeHelper()),
            (SocialPlatform.Android, TypeSocial.CafeBazaar) or (SocialPlatform.Other, TypeSocial.WinStore) when manager.TelegramBotName.Length > 0 =>
                new TelegramSocialService(manager, manager.Stage.Preferences, new TelegramDialogPresenter(manager)),
            _ => null,
        };
    }
}
