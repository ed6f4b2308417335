/*
 * Opens the settings with and without a hub address in the design, and checks that the button to
 * the hub is shown to match.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Shop;

public sealed class PlayerHubTests
{
    [Theory]
    [InlineData("{}", false)]
    [InlineData("""{ "player": { "murvel_hub_domain": "https://hub.example", "murvel_hub_link_format": "?id={0}" } }""", true)]
    public void TheSettingsLeadToTheHubIfThereIsOne(string design, bool hasHub)
    {
        using var play = PlaySession.InMidGame(options: new() { Design = design });
        play.Game.DialogsManager.Get<SettingsDialog>()!.Show();
        var settings = play.Window<SettingsDialog>();
        play.Pass(0.5).Picture(hasHub ? "settings_with_hub" : "settings_without_hub");
        // Inactive objects are searched too: without a hub the button is still there but switched
        // off, and Single would otherwise throw instead of giving false.
        Assert.Equal(hasHub, settings.Owner.Down<Button>(inactive: true).Single(button => button.Owner.Name == "moreInfoButton").Owner.ActiveSelf);
    }
}
