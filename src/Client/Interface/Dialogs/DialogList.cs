using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>The windows of one area of the game: a file in <c>content/settings/windows</c>.</summary>
[Authored]
public sealed class DialogList
{
    public List<DialogData> Dialogs { get; set; } = [];

    /// <summary>
    /// The windows of all areas: those that register themselves with a <see cref="TypeKeyAttribute{TFamily}"/>, and those that a list
    /// names. One whose id or class another has taken is reported and left out.
    /// </summary>
    public static List<DialogData> ReadAll(AssetStore assets, Action<Place, string> report)
    {
        var addresses = assets.TemplateAddresses.ToLookup(static address => address[(address.LastIndexOf('/') + 1)..]);
        var all = new List<DialogData>();
        foreach (var (id, type) in FactoryManager.Factory.VariantsOf(typeof(DialogController)))
        {
            if (addresses[type.Name].FirstOrDefault() is { } address)
                all.Add(new DialogData(address, type.Name, id));
            else
                report(new Place("content/templates"), $"the window '{id}' has no template {type.Name}.xml");
        }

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
