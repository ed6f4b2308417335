/*
 * Makes sure that ListenerCensus notices a leak, by adding one listener and expecting exactly one
 * new entry between two counts.
 */
namespace Murvel.Client.Tests.Interface;

public sealed class ListenerCensusTests
{
    [Fact]
    public void TheCensusSeesAListenerThatStays()
    {
        using var play = PlaySession.AtHome();
        var census = new ListenerCensus(play);
        var before = census.Take();

        play.Player.Pets.Pets.PetListChanged += play.Game.DialogsManager.CloseAllDialogs;

        Assert.Contains("PetListChanged", Assert.Single(census.Take().Except(before)).Key);
    }
}
