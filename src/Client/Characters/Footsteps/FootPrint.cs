using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A pooled mark on the ground.</summary>
public sealed class FootPrint : PoolItemController
{
    [Authored] private SpriteRenderer _renderer;

    /// <summary>The game time at which it begins to fade.</summary>
    [NotAuthored] public double DisappTime { get; set; }

    [NotAuthored] public float TargetAlpha { get; set; }

    public void Show(float share) => _renderer.SetAlpha(TargetAlpha * share);
}
