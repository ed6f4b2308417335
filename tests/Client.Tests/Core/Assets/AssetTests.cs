/*
 * Checks how assets are addressed, how sprites are found by name, and how pooled and cached
 * objects are lent, returned and destroyed. A window stage supplies the game, and passing time on
 * it lets delayed releases and destruction take effect. Log entries above Info are collected from
 * construction on, so tests can demand silence or exact warnings.
 */
using Murvel.Client.Core;
using Murvel.Client.Tests.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Textures;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Tests.Core;

public sealed class AssetTests : IDisposable
{
    private const string Thing = "Assets/Resources/kit/Empty.prefab";

    private readonly WindowStage _game = new();
    private readonly List<string> _log = [];

    public AssetTests() => _game.Stage.Log.Written += (level, text, _) =>
    {
        if (level > LogLevel.Info)
            _log.Add(text);
    };

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Assets/Resources/Prefabs/World/Tree.prefab", "Prefabs/World/Tree")]
    [InlineData("Resources/names", "names")]
    [InlineData("@FoodBonusNotify", "@FoodBonusNotify")]
    public void PathsOfDesignDataBecomeAddresses(string path, string address) => Assert.Equal(address, AssetManager.GetAssetAddress(path));

    [Fact]
    public void PicturesAreFoundByTheNamesOfThings()
    {
        var assets = _game.Stage.Assets;
        // A name without the icon folder gets it put in front, while one that has it is used as it
        // stands. Empty and null names yield null without a warning.
        Assert.Same(assets.Load<Sprite>("icon/items/iron_axe"), assets.GetSprite("items/iron_axe"));
        Assert.Same(assets.Load<Sprite>("icon/coin"), assets.GetSprite("icon/coin"));
        Assert.Null(assets.GetSprite(""));
        Assert.Null(assets.LoadSpriteAsync(null));
        Assert.Empty(_log);
    }

    [Fact]
    public void ThingsAreLentOnceAndComeBackOnce()
    {
        var cache = _game.Game.CacheManager;
        var first = Take();
        first.Dispose();
        // The second call must change nothing: Prepared stays at 1.
        first.Dispose();
        Assert.Equal((1, true, false), (first.Prepared, first.IsDisposed, first.Owner.ActiveInTree));
        var second = Take();
        Assert.Same(first.Owner, second.Owner);
        // With a delay of 0.5 the object is still active after 0.4 seconds and put away by 0.6.
        cache.Release(second.Owner, delay: 0.5f);
        _game.Pass(0.4);
        Assert.True(second.Owner.ActiveSelf);
        _game.Pass(0.2);
        Assert.False(second.Owner.ActiveSelf);
        Assert.Null(cache.TakeObjectByPath("no/such/thing", null));

        var left = Take();
        cache.ReleaseHandles();
        Assert.False(left.Alive());

        Lent Take()
        {
            var taken = cache.TakeObjectByPath(Thing, null)!;
            // A recycled object still carries its component, so a new one is added only the first
            // time. That keeps the count of Prepare calls across loans.
            var item = taken.Get<Lent>() ?? taken.Add<Lent>();
            item.Begin(_game.Game);
            return item;
        }
    }

    [Fact]
    public void WhatOutlivesItsSceneIsReported()
    {
        var cache = _game.Game.AssetManager.CrossSceneResourcesCache;
        var things = Enumerable.Range(0, 3).Select(_ => cache.CreateInstanceUsingCache("kit/Empty", null)!).ToArray();
        cache.DestroyInstanceUsingCache(things[0]);
        // Once forgotten, the second thing is no longer the cache's to destroy: the next call
        // leaves it alive, and the warnings don't count it. Only the third is still held, hence
        // the 1 in both messages.
        cache.FastForgetInstanceWithSceneUnloading(things[1]);
        cache.DestroyInstanceUsingCache(things[1]);
        cache.ValidateAfterDispose();
        _game.Pass(0.05);
        Assert.Equal([false, true, true], things.Select(static thing => thing.Alive()));
        // Destroys what the cache still holds and logs the second warning, whereas the validation
        // before it only reported.
        cache.FreeDomain();
        _game.Pass(0.05);
        Assert.False(things[2].Alive());
        Assert.Equal(
            [
                "Resource kit/Empty has 1 instances still alive after dispose",
                "Releasing resource kit/Empty with 1 instances still alive",
            ],
            _log);
    }

    private sealed class Lent : PoolItemController
    {
        public int Prepared { get; private set; }

        public void Begin(GameManager game) => InnerInit(game);

        public override void Prepare() => Prepared++;
    }
}
