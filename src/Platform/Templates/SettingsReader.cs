using Murvel.Platform.Assets;

namespace Murvel.Platform.Templates;

/// <summary>
/// Reads shared settings: an object of an <see cref="AuthoredAttribute"/> class that has a file of its own,
/// <c>content/settings/ADDRESS.xml</c>, whose one element is named after the class.
/// </summary>
internal static class SettingsReader
{
    public static object? Read(Type wanted, ContentFile file)
    {
        using var text = File.OpenText(file.Path);
        if (TemplateReader.Read(text, file.Name, file.Problems) is not { } root)
            return null;
        var binder = new TemplateBinder(file.Problems);
        var writer = new MemberWriter(file.Assets, binder, file.Problems);
        if (writer.Create(wanted, root) is not { } made)
            return null;
        writer.WriteAll(made, root);
        return made;
    }
}
