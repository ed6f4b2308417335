/*
 * Opens the listed windows in order and records each opening. Run shows a window through Show,
 * lets it stand for half a second, makes the record, closes everything and waits again, and does
 * this twice before it goes on to the next id. Progress counts windows, not openings, so a later
 * run begins again with a window's first opening.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Opens each window twice, for the first time takes longer.</summary>
[TypeKey<BenchmarkScenario>("load_dialogs")]
public sealed class LoadDialogsBenchmarkScenario(LoadDialogsBenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    private DialogsManager Windows => Context.Manager.DialogsManager;

    protected override IEnumerator Run()
    {
        var ids = description.IncludeDialogs;
        if (ids.Count == 0)
            throw new InvalidDataException("The scenario names no windows");

        for (var i = description.StartFromIteration; i < ids.Count; i++)
        {
            var id = ids[i];
            Begin(id, i, ids.Count);
            foreach (var time in (string[])["First opened", "Opened again"])
            {
                Show(id);
                yield return Wait.FrameEnd;
                yield return Wait.RealSeconds(0.5f);
                Recorder.Record(time, id);
                // All is closed before the next opening, so that no window stays under the one
                // that is measured; a topmost modal window that is still there is hidden on its
                // own.
                Windows.CloseAllDialogs();
                Windows.GetTopmostModalDialog()?.Hide();
                yield return Wait.RealSeconds(0.5f);
            }
        }
    }

    private void Show(string id)
    {
        var window = Windows.DialogDataList.FirstOrDefault(window => window.Id == id)
            ?? throw new InvalidDataException($"There is no window {id}");
        // The template's type decides the way to open it: panels go through the fullscreen call
        // with a cheat context, others are shown directly.
        if (Context.Manager.Stage.Assets.Load<DialogController>(window.TemplateAddress) is DialogPanelController)
            Windows.ShowFullscreenDialog(new CheatDialogContext(id));
        else
            Windows.GetById(id)?.Show();
    }
}
