using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds;

/// <summary>
/// A game without a client: the real content, a clock that the test moves, and seeded chance. The model doesn't drive itself, so
/// this does what the client would: each area's share stands in a file of its own.
/// </summary>
public sealed partial class TestWorld
{
    private static readonly WorldInstanceInfo Build = new("Murvel", 1381, "1.0.0", "linux", TypeSocial.Local);

    private readonly Random _random;
    private readonly Action<World>? _install;

    /// <summary>Simulated seconds since the player's last update.</summary>
    private double _sinceUpdate;

    /// <param name="design">A fixture that is laid over the real design data; see <see cref="TestContent.Load"/>.</param>
    /// <param name="profile">Without one, the player is new.</param>
    /// <param name="install">Puts the test's own ports into each world, before its models are built.</param>
    /// <param name="references">Content of the test's own.</param>
    public TestWorld(
        string? design = null, int seed = 1, ProfileData? profile = null, TestClock? clock = null, Action<World>? install = null,
        References? references = null)
    {
        References = references ?? TestContent.Load(design);
        Clock = clock ?? new TestClock();
        _random = new Random(seed);
        _install = install;
        Start(profile ?? new ProfileData());
    }

    public References References { get; }

    public TestClock Clock { get; }

    /// <summary>What the server tells of the player; a change counts from the next reload.</summary>
    public UserPersonalConfigData PersonalConfig { get; } = new();

    public ProfileData Profile { get; private set; } = null!;

    public World World { get; private set; } = null!;

    public Player Player => World.Player;

    /// <summary>Plays for some seconds, in steps of at most the given length.</summary>
    public void Advance(double seconds, double step = 0.1)
    {
        for (var left = seconds; left > 1e-9; left -= step)
            Tick(Math.Min(left, step));
    }

    /// <summary>The text of a save made now.</summary>
    public string Save()
    {
        var text = new CustomStringBuilder(1 << 16);
        DataToJsonGen.SerializeProfileData(new ProfileDataJsonWriter(text), Profile);
        return text.ToString();
    }

    /// <summary>Saves, and starts again from that save. Models of the old world must not be used any more.</summary>
    /// <param name="secondsAway">How long the game stays closed.</param>
    public void Reload(double secondsAway = 0)
    {
        var save = Save();
        World.Free();
        Clock.StartTs = Clock.Now += secondsAway;
        Start(ProfileDataHelper.ConvertJsonToProfileData(JSONUtil.ReadJsonUnwrap(save)));
    }

    /// <summary>What the client does when it creates the game.</summary>
    private void Start(ProfileData profile)
    {
        Profile = profile;
        World = new World(profile, References, Build, _random);
        World.SetTsNow(Clock);
        World.SetAbTests(new AbTestsModel(profile.Player.AbVariations, References, PersonalConfig.AbGroups));
        World.SetUserPersonalConfig(PersonalConfig);
        World.Providers.Localization = new EnglishTexts();
        World.Providers.BuilderConsole = new LocalConsoles(World);
        World.Providers.ShopV2PaymentFactory = new LocalPayments();
        _install?.Invoke(World);
        World.Create();
        Player.Pets.Init();
        StartCharacters();
        World.GlobalMapMovement.Init();
        StartStory();
        World.SetServerWallets(new ServerWalletsModel(profile.Player.ServerWallets, World));
        StartShop();
    }

    /// <summary>What the client does in one frame.</summary>
    private void Tick(double dt)
    {
        Clock.Now += dt;
        Player.AddPlayingTime(dt);
        TickCharacters(dt);
        TickLocation(dt);
        TickBattlepasses();
        for (_sinceUpdate += dt; _sinceUpdate > 1 - 1e-9; _sinceUpdate--)
            TickSecond();
    }

    private void TickSecond()
    {
        TickBuildings();
        TickSeasons();
        Player.Pets.Update(1);
        Player.Update();
    }
}
