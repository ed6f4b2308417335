/*
 * Checks that WindowButtonsPanel follows the companion: its tab is listed while a pet is out and
 * marked "not here" once it is gone. Look opens the stats window a single time and reads the
 * panel's labels twice, before and after the pet is sent away, so the pet is what differs between
 * the two lists.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>This needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class WindowButtonsPanelTests
{
    private readonly List<string> _withCompanion = [];
    private readonly List<string> _alone = [];

    [Fact]
    public void TheCompanionsTabIsThereWhileOneIsOut()
    {
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => Look(game));

        Assert.Contains("combat_pet_info", _withCompanion);
        Assert.Contains("combat_pet_info: not here", _alone);
    }

    private IEnumerator Look(GameManager game)
    {
        var panel = new WindowButtonsPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();

        var pets = game.Player!.Pets;
        // Asked again every half second until a pet is really out, since one call may not be
        // enough. The loop is passed over if there is one already.
        while (pets.Pets.SpawnedPet is null)
        {
            pets.PetPocket.SpawnPet();
            yield return Wait.RealSeconds(0.5f);
        }

        game.DialogsManager.ShowFullscreenDialog(new StatsDialogContext("stats"));
        yield return Wait.RealSeconds(1);
        Read(_withCompanion);
        while (pets.Pets.SpawnedPet is not null)
        {
            pets.PetPocket.DespawnPet();
            yield return Wait.RealSeconds(0.5f);
        }

        yield return Wait.RealSeconds(1);
        Read(_alone);
        game.CloseApp();

        // AddRange copies the texts at once, so each list keeps the labels of its own moment
        // though the panel changes later.
        void Read(List<string> labels) => labels.AddRange(host.Owner.Down<Text>().Select(static label => label.Value));
    }
}
