/*
 * Feeds the leaf shaders through global properties. The look of the noise is sent once at the
 * start, the player's position and both radii in each late update, and zero radii when the
 * component is switched off.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>Cuts a ragged tunnel through the leaves between the camera and its object, which is the player.</summary>
public sealed class LeavesSeeThroughController : Component
{
    /// <summary>
    /// Kept as an id because it is written in each late update; the noise names below are needed
    /// only once.
    /// </summary>
    private static readonly PropertyId PlayerPosition = "_LeavesSeeThroughPlayerPosition";

    /// <summary>Metres.</summary>
    [Authored] private float _playerPositionHeightOffset = 1.25f;

    /// <summary>In tenths of the way to the camera, like the other.</summary>
    [Authored] private float _radiusNearPlayer = 0.15f;
    [Authored] private float _radiusNearCamera = 1;
    [Authored] private Texture? _noiseTexture;
    [Authored] private float _noiseScale = 0.5f;
    [Authored] private float _noiseScrollSpeed = 0.05f;
    [Authored] private float _noiseStrength = 0.1f;

    private PropertyTable Globals => Stage.Rendering.Globals;

    /// <summary>
    /// Changes to the noise fields after this point don't reach the shaders.
    /// </summary>
    protected override void OnStart()
    {
        if (_noiseTexture is not null)
            Globals.Set("_LeavesSeeThroughNoise", _noiseTexture);

        Globals.Set("_LeavesSeeThroughNoiseScale", _noiseScale);
        Globals.Set("_LeavesSeeThroughNoiseScrollSpeed", _noiseScrollSpeed);
        Globals.Set("_LeavesSeeThroughNoiseStrength", _noiseStrength);
    }

    protected override void OnLateUpdate()
    {
        Globals.Set(PlayerPosition, new Vector4(Transform.Position + Vector3.UnitY * _playerPositionHeightOffset, 0));
        SetRadii(_radiusNearPlayer, _radiusNearCamera);
    }

    /// <summary>
    /// Globals outlast the component, so without this the tunnel would stay open at the last
    /// position.
    /// </summary>
    protected override void OnDisable() => SetRadii(0, 0);

    private void SetRadii(float nearPlayer, float nearCamera)
    {
        Globals.Set(ShaderProperties.LeavesSeeThroughRadiusNearPlayer, nearPlayer);
        Globals.Set(ShaderProperties.LeavesSeeThroughRadiusNearCamera, nearCamera);
    }
}
