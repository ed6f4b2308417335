using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Gives each animal of a team its own pace, so that they don't run in step.</summary>
public sealed class DogSledAnimator : Component
{
    [Authored] private BodyAnimator[] _animators = [];
    [Authored] private Vector2 _speed = Vector2.One;
    [Authored] private string _speedParamName = "Speed";

    protected override void OnStart()
    {
        foreach (var animator in _animators)
        {
            animator.SetFloat(_speedParamName, Stage.Random.Range(_speed.X, _speed.Y));
            animator.CrossFadeToCurrent(Stage.Random.Value);
        }
    }
}
