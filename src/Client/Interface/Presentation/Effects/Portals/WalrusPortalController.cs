/*
 * Runs a routine that starts one walrus animation after another until it is told to end. Show
 * starts it afresh; Hide only raises a flag, which the routine reads after each two-second wait.
 * It then switches the walrus off, triggers the closing of the portals and lowers the flag.
 */
using System.Collections;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A walrus that tumbles between two portals, with another trick every two seconds.</summary>
public sealed class WalrusPortalController : Component
{
    private const int Animations = 6;

    [Authored] private Animator _portalAnimator;
    [Authored] private Animator _walrusAnimator;
    [Authored] private SceneObject _warlus;
    [Authored] private Transform _topPortal;
    [Authored] private Transform _bottomPortal;
    [Authored] private Material _bottomPortalHoleMaterial;

    private int _animationIndex;
    private bool _shouldHidePortals;

    public void Show()
    {
        // With a second routine running, both would trigger animations and advance the shared
        // index.
        StopAll();
        _warlus.SetActive(false);
        Run(ShowRoutine());
    }

    /// <summary>The trick that is under way is finished first.</summary>
    public void Hide() => _shouldHidePortals = true;

    /// <summary>
    /// The values are global to the shaders and are written again before each trick, so portals
    /// that have moved are followed at the next one.
    /// </summary>
    public void UpdatePortalPositionsInShaders()
    {
        var globals = Stage.Rendering.Globals;
        globals.Set("_TopPortalHeight", _topPortal.Position.Y);
        globals.Set("_BottomPortalHeight", _bottomPortal.Position.Y);
        globals.Set("_BottomPortalColor", _bottomPortalHoleMaterial.GetColor("_Background_Color"));
    }

    private IEnumerator ShowRoutine()
    {
        _warlus.SetActive(true);
        do
        {
            UpdatePortalPositionsInShaders();
            _walrusAnimator.SetInt("Anim_Index", _animationIndex);
            _walrusAnimator.SetTrigger("Play");
            // Goes from 0 to 5 and back to 0. Show doesn't reset it, so a new show carries on with
            // the next trick.
            _animationIndex = (_animationIndex + 1) % Animations;
            yield return Wait.Seconds(2);
        }
        while (!_shouldHidePortals);
        _warlus.SetActive(false);
        _portalAnimator.SetTrigger("HidePortals");
        // Left raised, it would end the next show after its first trick.
        _shouldHidePortals = false;
    }
}
