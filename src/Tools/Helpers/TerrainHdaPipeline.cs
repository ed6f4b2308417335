using Murvel.Shared.Serialization;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Tells the tools that paint a terrain which of its layers run into which.</summary>
public sealed class TerrainHdaPipeline : SceneHelper
{
    /// <summary>A layer's name each, and after a colon that of the layer into which it blends: "grass: earth".</summary>
    public List<string> LayersBlending { get; set; } = [];

    /// <summary>Writes them to the log as JSON.</summary>
    [EditorCommand]
    public void LogJson() => Stage.Log.Info(JSONUtil.ToJsonText(new RawNode { ["Layers"] = new RawList(LayersBlending.Select(Write)) }, minify: true));

    private static RawNode Write(string layer)
    {
        var names = layer.Split(':', 2, StringSplitOptions.TrimEntries);
        return new RawNode { ["Layer"] = names[0], ["BlendsInto"] = names.ElementAtOrDefault(1) ?? "" };
    }
}
