using Murvel.Platform.Assets;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;

namespace Murvel.Client.Interface;

/// <summary>The windows of one area of the game: a file in <c>content/settings/windows</c>.</summary>
[Authored]
public sealed class DialogList
{
    public List<DialogData> Dialogs { get; set; } = [];

    /// <summary>The windows of all areas. One whose id or class another has taken is reported and left out.</summary>
    public static List<DialogData> ReadAll(AssetStore assets, Action<Place, string> report)
    {
        var all = new List<DialogData>();
        foreach (var address in assets.SettingsIn("windows"))
            foreach (var data in assets.Load<DialogList>(address)?.Dialogs ?? [])
            {
                if (all.Find(other => other.Id == data.Id || other.Type == data.Type) is { } rival)
                    report(new Place($"content/settings/{address}.xml"), $"the window '{data.Id}' has the id or class of '{rival.Id}'");
                else
                    all.Add(data);
            }

        return all;
    }
}
