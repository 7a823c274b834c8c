using System.Globalization;
using System.Text.Json.Nodes;

namespace Brindlecourt.Tests;

/// <summary>A player who comes home, logged in, on days of the test's choosing.</summary>
internal sealed class TestCalendar(string lastStory) : IDisposable
{
    public static int Coins => UserDataAccessorManager.CurrencyDataAccessor.GetValue(CurrencyType.ChargesCoin);

    public TestHome Home { get; } = new(lastStory);

    public TestGame Game => Home.Game;

    public StackableCanvas? Top => Home.Top;

    /// <summary>Of the one analytics event with that name.</summary>
    public static JsonObject ParametersOf(string eventName) =>
        Assert.Single(TestMenu.Events, line => $"{line["event"]}" == eventName)["parameters"]!.AsObject();

    public void Dispose() => Home.Dispose();

    /// <summary>Starts the program anew at that time, and stops at the first window of that kind.</summary>
    public T Visit<T>(string time)
        where T : StackableCanvas
    {
        Start(time);
        return Enter<T>();
    }

    public void Start(string time)
    {
        Game.Restart();
        Game.Server.Now = DateTimeOffset.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
        Game.LogIn();
    }

    /// <summary>Closes what other events and offers open first.</summary>
    public T Enter<T>()
        where T : StackableCanvas
    {
        Home.Enter();
        var closed = new List<string>();
        while (Top is not (T or null) && closed.Count < 12)
        {
            closed.Add(Top.Object.Name);
            Back();
        }

        Assert.True(Top is T, $"No {typeof(T).Name} came, only: {string.Join(", ", closed)}.");
        return (T)Top!;
    }

    public T WaitFor<T>()
        where T : StackableCanvas
    {
        Game.World.RunUntil(() => Top is T);
        Game.World.Run(0.6);
        return (T)Top!;
    }

    public void Back()
    {
        Keys.Press(Key.Back);
        Game.World.Run(0.7);
    }

    /// <summary>The second Escape comes while the window on top is still closing.</summary>
    public void BackTwice()
    {
        Keys.Press(Key.Back);
        Game.World.Run(0.05);
        Keys.Press(Key.Back);
        Game.World.Run(0.7);
    }

    public void CloseAll()
    {
        for (var closed = 0; Top is not null && closed < 12; closed++)
        {
            Back();
        }
    }

    public string TextOf(string name, string within) => TestShop.Shown(name, TestShop.Shown(within, Top!.Object)[0])[0].Get<Label>()!.Text;
}
