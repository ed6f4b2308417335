using Murvel.Client.Core;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>Presents the larger news of new builds, page by page, until the player has confirmed them.</summary>
public sealed class FinePatchNoteHelper(GameManager manager)
{
    /// <summary>The preference with the newest build whose pages were confirmed; none before the first launch.</summary>
    public const string FinePatchNoteKey = "fine_patch_note";

    private int Build => manager.Settings.BuildNumber;

    private int Confirmed
    {
        get => manager.Stage.Preferences.GetInt(FinePatchNoteKey);
        set
        {
            manager.Stage.Preferences.Set(FinePatchNoteKey, value);
            manager.Stage.Preferences.Save();
        }
    }

    public void ShowFinePatchNotes(IReadOnlyList<FinePatchNoteDescription> all, Action onComplete)
    {
        if (Confirmed == 0)
        {
            manager.LogInfo($"FinePatchNoteHelper: skip. first launch not show patch notes. set \"{FinePatchNoteKey}\"={Build}");
            Confirmed = Build;
            onComplete();
            return;
        }

        var notes = Select(all, Confirmed, Build);
        if (notes.Count == 0 || manager.DialogsManager.Get<FinePatchNoteDialogController>() is not { } window)
        {
            manager.LogInfo($"FinePatchNoteHelper: skip. no patch notes text for buildnumber {Confirmed}->{Build}");
            onComplete();
            return;
        }

        window.Show(notes, () =>
        {
            Confirmed = notes[^1].BuildNumber;
            onComplete();
        });
    }

    /// <summary>Those after one build up to another, the oldest first.</summary>
    public static List<FinePatchNoteDescription> Select(IEnumerable<FinePatchNoteDescription> all, int last, int current) =>
        [.. all.Where(note => note.Enabled && note.BuildNumber > last && note.BuildNumber <= current).OrderBy(note => note.BuildNumber)];
}
