using Murvel.Platform.Diagnostics;

namespace Murvel.Platform.Ui;

/// <summary>The interface's typefaces. The game may exchange their fallbacks, say for another language.</summary>
public sealed class FontLibrary
{
    internal FontLibrary(Log log)
    {
        Regular = Own("Inter-Regular");
        Bold = Own("Inter-SemiBold");
        Regular.Bold = Bold;
        Hand = Own("Caveat-SemiBold", 1.45f);
        var others = SystemFonts.Paths
            .Select(path => new Font(Path.GetFileName(path), () => File.ReadAllBytes(path), text => log.Error(text)))
            .ToArray();
        Regular.Changed += () =>
        {
            Hand.Fallbacks = [Regular, .. Regular.Fallbacks];
            Version++;
        };
        Bold.Changed += () => Version++;
        Regular.Fallbacks = others;
        Bold.Fallbacks = others;

        Font Own(string name, float scale = 1) => new(name, () => ReadOwn(name), text => log.Error(text)) { Scale = scale };
    }

    public Font Regular { get; }

    public Font Bold { get; }

    /// <summary>As if written with a pen.</summary>
    public Font Hand { get; }

    /// <summary>Grows when texts have to be laid out again because fonts changed.</summary>
    internal int Version { get; private set; }

    private static byte[] ReadOwn(string name)
    {
        using var stream = typeof(FontLibrary).Assembly.GetManifestResourceStream($"fonts/{name}.ttf")
            ?? throw new FileNotFoundException($"{name}.ttf isn't built in");
        var data = new byte[stream.Length];
        stream.ReadExactly(data);
        return data;
    }
}
