/*
 * Once, on creation, compares the configured store with the authored entries and hands the
 * matching entry's graph to the animator. Without a match the animator keeps the graph it has.
 */
using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>Gives a body other animations by the store that the build is made for.</summary>
public sealed class PlatformAnimationSwitcher : Component
{
    [Authored] private BodyAnimator _animator;
    [Authored] private PlatformAnimation[] _overrideState = [];

    protected override void OnCreate()
    {
        var store = StoreConfig.ConfiguredSocialType;
        // Array.Find returns the first match, so of two entries for one store the later is
        // ignored.
        if (Array.Find(_overrideState, entry => entry.Platform == store) is { } state
            && state.Controller != _animator.Graph)
            _animator.Graph = state.Controller;
    }

    [Authored]
    public sealed class PlatformAnimation
    {
        public TypeSocial Platform { get; set; }

        public AnimatorGraph? Controller { get; set; }
    }
}
