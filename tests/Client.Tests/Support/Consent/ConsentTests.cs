/*
 * Plays against a real server set to Germany to check that the answer in the consent dialog
 * decides whether analytics messages are accepted. Two games start one after the other on the same
 * folder, so the second can only know the answer from what the first left behind.
 */
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Client.Tests.Core;
using Murvel.Platform.Assets;
using Murvel.Server;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Tests.Support;

public sealed class ConsentTests
{
    [Theory]
    [InlineData("refuseButton", false)]
    [InlineData("confirmButton", true)]
    public async Task OnlyAPlayerWhoAgreesIsWatchedAndNobodyIsAskedTwice(string button, bool agrees)
    {
        var folder = Directory.CreateTempSubdirectory("murvel-consent").FullName;
        await using var server = await GameServer.StartAsync(new GameServerOptions
        {
            DataFolder = Path.Combine(folder, "server"), PackagesFolder = PlayContent.Packages, Country = "DE",
        });
        using (var first = new StartedGame(server.Address, folder))
        {
            // Loading must halt at the question, before anything is sent.
            first.AcceptTerms().Until(() => IsAsked(first));
            Assert.False(first.Game.LoadCompleted);
            Assert.Equal(agrees, Sends(first.Click<ConsentDialog>(button).UntilLoaded()));
        }

        // Nobody clicks here: a second question would keep this game from loading.
        using var second = new StartedGame(server.Address, folder).UntilLoaded();
        Assert.Equal(agrees, Sends(second));

        static bool IsAsked(StartedGame game) => game.Game.DialogsManager.Get<ConsentDialog>()!.IsShow;

        static bool Sends(StartedGame game) => game.Game.AnalyticsManager.ClientToEtl.TrySendMessage(
            new Message(ClientToEtlMeta.EventToFormatLookup.Keys.First(), []));
    }
}
