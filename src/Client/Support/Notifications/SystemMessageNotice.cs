using System.Collections;
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Shows a notice in the pop-up of the system's messages.</summary>
internal static class SystemMessageNotice
{
    /// <param name="onComplete">Called however the pop-up closes, since only its button would tell.</param>
    public static void ShowNotice(this GameManager manager, string header, string body, object[]? args, Action onComplete) =>
        manager.Run(Show(manager, header, body, args, onComplete));

    private static IEnumerator Show(GameManager manager, string header, string body, object[]? args, Action onComplete)
    {
        // One that the game closes at once, on the way to another place, nobody has seen.
        for (var isSeen = false; !isSeen; isSeen = manager.IsSystemMessageShown)
        {
            // The pop-up holds one message: another keeps it until it is answered.
            while (manager.IsSystemMessageShown)
                yield return null;
            manager.SystemMessageDialog.ShowClanError(header, body, args, null, "ui_ok_button");
            yield return null;
        }

        while (manager.IsSystemMessageShown)
            yield return null;
        onComplete();
    }
}
