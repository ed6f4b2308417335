using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Shared.Checks;

namespace Murvel.Client.Interface;

/// <summary>All windows of the game. Each is registered on its class, and its template has the name of that class.</summary>
public static class DialogList
{
    /// <summary>A window without a template is reported and left out.</summary>
    public static List<DialogData> ReadAll(AssetStore assets, Action<Place, string> report)
    {
        var addresses = assets.TemplateAddresses.ToLookup(static address => address[(address.LastIndexOf('/') + 1)..]);
        var all = new List<DialogData>();
        foreach (var (id, type) in FactoryManager.Factory.VariantsOf(typeof(DialogController)))
        {
            if (addresses[type.Name].FirstOrDefault() is { } address)
                all.Add(new DialogData(address, type.Name, id));
            else
                report(new Place("content/templates"), $"the window '{id}' needs a template {type.Name}.xml");
        }

        foreach (var address in assets.SettingsIn("windows"))
            report(new Place($"content/settings/{address}.xml"), "windows aren't listed: write [TypeKey<DialogController>(\"the_id\")] over the class");
        return all;
    }
}
