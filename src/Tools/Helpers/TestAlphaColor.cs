using Murvel.Platform.Rendering;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Makes its object nearly transparent, to see what it hides and whether its material can be seen through.</summary>
public sealed class TestAlphaColor : SceneHelper
{
    private readonly List<(Renderer Renderer, Material? Before)> _changed = [];

    public float Alpha { get; set; } = 30 / 255f;

    /// <summary>Follows a change of the number.</summary>
    [EditorCommand]
    public void Apply()
    {
        OnDisable();
        foreach (var renderer in Owner.Down<Renderer>())
        {
            _changed.Add((renderer, renderer.Material));
            var material = renderer.Material?.Copy() ?? new Material("lit");
            (material.Color, material.Blending) = (material.Color with { A = Alpha }, Blending.Alpha);
            renderer.Material = material;
        }
    }

    protected override void OnEnable() => Apply();

    protected override void OnDisable()
    {
        foreach (var (renderer, before) in _changed)
            renderer.Material = before;
        _changed.Clear();
    }
}
