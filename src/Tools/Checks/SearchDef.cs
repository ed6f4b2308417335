using Murvel.Platform.Templates;

namespace Murvel.Tools.Checks;

/// <summary>Some files that a <see cref="RefFinder"/> reads.</summary>
[Authored]
public sealed class SearchDef
{
    public bool Enabled { get; set; }

    public List<FileMask> FileMasks { get; set; } = [];

    /// <summary>Only lines with this text count; all do if it is empty.</summary>
    public string Substring { get; set; } = "";

    private IEnumerable<FileMask> EnabledMasks => FileMasks.Where(mask => Enabled && mask.Enabled);

    /// <param name="root">The folder at which the masks begin.</param>
    public IEnumerable<string> FindFiles(string root) => EnabledMasks.SelectMany(mask => mask.FindFiles(root));

    /// <param name="file">As messages show it.</param>
    public bool Takes(string file, string line) => EnabledMasks.Any(mask => mask.Takes(file)) && line.Contains(Substring, StringComparison.Ordinal);
}
