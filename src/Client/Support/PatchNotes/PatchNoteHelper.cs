/*
 * Shows the newest patch note that the player hasn't confirmed, taken from an external resource.
 * Show stores the callback and requires GetPatchNotes, whose step ReadPatchNotes unpacks the
 * package or finishes with null. ShowNewest then opens the window or skips it. Both ways lead to
 * Complete, at once or on confirmation, which saves the build number and calls the stored
 * callback.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>After an update, shows what changed since the player last confirmed such notes.</summary>
public sealed class PatchNoteHelper
{
    /// <summary>The preference with the newest build whose notes were confirmed; none before the first launch.</summary>
    public const string PatchNoteKey = "patch_note";

    private readonly GameManager _manager;
    private readonly ExternalResource _patchNotesExternalResource;
    private readonly AsyncValue<BinaryData> _getPatchNotesBytes;
    private Action? _onComplete;
    /// <summary>
    /// The build that Complete is to record; 0 at the start and whenever no note is found.
    /// </summary>
    private int _lastPatchNoteBuildNumber;

    public PatchNoteHelper(GameManager manager, ExternalResource patchNotes)
    {
        (_manager, _patchNotesExternalResource) = (manager, patchNotes);
        _getPatchNotesBytes = patchNotes.ResetResourceDataResolver();
        GetPatchNotes = new("get_patch_notes", ReadPatchNotes, null, _getPatchNotesBytes);
    }

    public AsyncValue<PatchNotesDescription> GetPatchNotes { get; }

    private int Build => _manager.Settings.BuildNumber;

    private int Confirmed => _manager.Stage.Preferences.GetInt(PatchNoteKey);

    public void Show(Action onComplete)
    {
        _onComplete = onComplete;
        _manager.AsyncDataUpdater.Require("on_patch_notes", GetPatchNotes, ShowNewest);
    }

    private void ReadPatchNotes(AsyncValue<PatchNotesDescription> step)
    {
        // With 120 confirmed, build 120 needs no notes and build 125 does, unless the server's
        // setting switches them off. On a first launch Confirmed is 0, so the step goes on to the
        // package and ShowNewest handles that case.
        if (Confirmed >= Build || !_manager.ServerConfig.ShowPatchNote)
        {
            _manager.LogInfo($"PatchNoteHelper: skip. patchNotes already confirmed at buildnumber {Confirmed} >= {Build}");
            step.Finish(null);
        }
        else if (_getPatchNotesBytes.Value is { } package)
        {
            PackageReader.UnpackReferencesAsync(
                _manager, package.Data, _patchNotesExternalResource.Description.Id, tree => OnUnpacked(step, tree));
        }
        else
        {
            _manager.Stage.Log.Error("GamePatchNoteDialog: failed to get patch_notes data");
            step.Finish(null);
        }
    }

    private void OnUnpacked(AsyncValue<PatchNotesDescription> step, RawNode? tree)
    {
        // Unlike the failures in ReadPatchNotes, a failed unpacking doesn't finish the step with
        // null: the resource's resolver and the step are both reset.
        if (tree is null)
        {
            _patchNotesExternalResource.ResetResourceDataResolver();
            step.Reset();
            return;
        }

        step.Finish(new PatchNotesDescription(tree));
        _patchNotesExternalResource.FreeSpaceWithoutReset();
    }

    private void ShowNewest()
    {
        if (GetPatchNotes.Value is not { } notes)
        {
            _manager.LogInfo("PatchNoteHelper: skip. patchNotes resource is not loaded");
            Complete();
            return;
        }

        if (Confirmed == 0)
        {
            _manager.LogInfo($"PatchNoteHelper: skip. first launch not show patch notes. set \"{PatchNoteKey}\"={Build}");
            // Recording the running build means that a player who starts at 120 is later shown
            // only notes for builds above 120.
            _lastPatchNoteBuildNumber = Build;
            Complete();
            return;
        }

        var language = Translator.CurrentLanguage;
        var note = notes.GetPatchNotes(Confirmed, Build, language);
        // The note's own build is recorded, not the running one: with 118 confirmed, build 125 and
        // a newest note for 122, Complete saves 122. It is set before the text is checked, so a
        // note without text counts as confirmed too.
        _lastPatchNoteBuildNumber = note?.BuildNumber ?? 0;
        if (note is not { Text.Length: > 0 } || _manager.DialogsManager.Get<PatchNoteDialogContoller>() is not { } window)
        {
            _manager.LogInfo(
                $"PatchNoteHelper: skip. no patch notes text for language \"{language.Name}\" for buildnumber {Confirmed}->{Build}");
            Complete();
            return;
        }

        window.SetText(Translator.ApplyRTLfix(note.Value.Text));
        window.OnConfirm += Complete;
        window.Show();
    }

    private void Complete()
    {
        var preferences = _manager.Stage.Preferences;
        // The larger number wins, so the stored one never falls: 120 confirmed and no note found
        // gives Max(120, 0) = 120.
        preferences.Set(PatchNoteKey, Math.Max(Confirmed, _lastPatchNoteBuildNumber));
        preferences.Save();
        // Cleared before the call, so that a repeated Complete calls nothing, and a Show made from
        // within the callback keeps its own.
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
