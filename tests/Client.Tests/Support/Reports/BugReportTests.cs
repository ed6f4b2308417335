/*
 * Drives the bug report dialog through whole play sessions: once with the network down while a
 * report is sent, and once after a run that left its journal behind. Open creates a report and
 * waits until the dialog is the top window, so that the tests can then reach its fields by name.
 * Both tests depend on state that outlives a session: text that survives Restart, and a run.json
 * in a folder that two sessions share through the same options.
 */
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Support;

public sealed class BugReportTests
{
    [Fact]
    public void AReportKeepsItsTextUntilTheServerHasIt()
    {
        using var play = PlaySession.AtHome();
        Open(play).Find("email").Get<InputField>()!.Value = "tolliver@barge.example";
        play.Find("summary").Get<InputField>()!.Value = "The rain falls up";
        play.Find("description").Get<InputField>()!.Value = "I <b>looked</b>.";
        // Filled fields alone don't enable the button; it is pressed only after the clicks on
        // "summary" and "description" below.
        Assert.False(play.Find("confirmButton").Get<Button>()!.IsInteractable);
        play.Click("summary").Click("description");
        play.Network.IsDown = true;
        play.Click("confirmButton").UntilDone(() => play.Shows("Your text is kept"));

        play.Network.IsDown = false;
        play.Restart();
        Assert.Equal("The rain falls up", Open(play).Find("summary").Get<InputField>()!.Value);
        play.Click("confirmButton").UntilDone(() => play.Shows("ui_bug_report_success".ToLocalized()));
        // Once a report has been delivered, the next one must start empty, or the same text could
        // be sent twice.
        Assert.Equal("", Open(play).Find("summary").Get<InputField>()!.Value);
    }

    [Fact]
    public void TheStartAfterACrashOffersAReportOfThatRun()
    {
        var options = new PlayOptions
        {
            Folder = Directory.CreateTempSubdirectory("murvel").FullName, Settings = settings => settings with { WatchesCrashes = true },
        };
        string journal;
        using (var first = PlaySession.AtHome(options: options))
        {
            journal = Path.Combine(first.Stage.Folders.Persistent, "run.json");
            Assert.True(File.Exists(journal));
        }

        // Disposing the first session removes the journal. Writing it back by hand imitates a run
        // that never ended, and the second session finds it because it gets the same folder.
        Assert.False(File.Exists(journal));
        File.WriteAllText(journal, """{ "brk_location": "field" }""");
        using var second = new PlaySession(options);
        second.Window<ShowMessageNotifyDialog>();
        second.Click("otherFirstButton").UntilDone(() => second.TopWindow is BugReportDialog);
        Assert.Equal("field", second.Game.BugReporting.CurrentUserReport!.DeviceMetadata["brk_location"]);
    }

    private static PlaySession Open(PlaySession play)
    {
        play.Game.DialogsManager.Get<BugReportDialog>()!.CreateReport();
        return play.UntilDone(() => play.TopWindow is BugReportDialog);
    }
}
