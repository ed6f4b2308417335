/*
 * Picks one offerwall at construction and keeps it. The real one needs a Samsung or GPGS build and
 * a supplied SDK, and it wins over the test setting; that setting only matters otherwise.
 */
using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>Chooses the offerwall of the build.</summary>
public sealed class OfferwallsManager(GameManager manager) : IGamePart
{
    public IOfferwallManager Current { get; } =
        manager.Settings is { ConfiguredSocialType: TypeSocial.Samsung or TypeSocial.GPGS, Outside.Offerwall: { } sdk }
            ? new TapjoyOfferwallManager(manager, sdk)
            : manager.Settings.Development.TestOfferwall ? new MockOfferwallManager(manager)
            : new UnavailableOfferwallManager(manager);

    public void Dispose() => Current.Dispose();
}
