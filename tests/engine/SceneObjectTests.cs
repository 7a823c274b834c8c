/*
 * Checks the life of scene objects: the order of component hooks, activation, destruction,
 * copying, scene changes, frame times, failing hooks and changes of parent. Diary writes its hooks
 * as lines with its object's name, and its static Meanwhile lets a test act in the middle of one
 * chosen hook. Such a test builds a small tree, changes it, steps the world and compares the lines
 * from Diary.Take, which empties the list for the next comparison. Create and enable hooks run
 * within the call that causes them, whereas starts, scene loads and the hooks of a destruction
 * wait for a step.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class SceneObjectTests : IDisposable
{
    private readonly TestWorld _world = new();

    private sealed class Diary : Behaviour
    {
        /// <summary>
        /// Shared by the diaries of all objects, so the lines show the order between objects too.
        /// </summary>
        private static readonly List<string> Lines = [];

        /// <summary>What happens in the middle of a hook.</summary>
        public static (string Line, Action<SceneObject> Do) Meanwhile { get; set; }

        protected override void OnCreate() => Write("create");

        protected override void OnStart() => Write("start");

        protected override void OnEnabled() => Write("enabled");

        protected override void OnDisabled() => Write("disabled");

        protected override void OnDestroyed() => Write("destroyed");

        public static List<string> Take()
        {
            var lines = Lines.ToList();
            Lines.Clear();
            return lines;
        }

        private void Write(string hook)
        {
            // The line goes in before Meanwhile acts, so the hooks which that action sets off are
            // listed after it. In the default Meanwhile the line is null and matches nothing, so
            // its null action is not called.
            Lines.Add($"{Object.Name} {hook}");
            if (Lines[^1] == Meanwhile.Line)
            {
                Meanwhile.Do(Object);
            }
        }
    }

    private sealed class Neighbour : Behaviour
    {
        [FromTemplate] public SceneObject Friend = null!;
        [FromTemplate] public List<Neighbour> Family = [];
        [FromTemplate] public int Age;
        public int Secrets;
        public int SeenAtCreation;

        /// <summary>
        /// Counts the neighbours that can be found while this one is being created, itself
        /// included.
        /// </summary>
        protected override void OnCreate() => SeenAtCreation = World.FindAll<Neighbour>().Count;
    }

    /// <summary>
    /// Both are static and outlive a test, while xunit makes a new instance for each one, so the
    /// reset belongs here.
    /// </summary>
    public SceneObjectTests()
    {
        Diary.Take();
        Diary.Meanwhile = default;
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Hooks_run_inside_the_call_that_makes_the_component_and_the_start_comes_with_the_next_frame()
    {
        var parlour = new SceneObject("parlour");
        parlour.AddComponent<Diary>();
        Assert.Equal(["parlour create", "parlour enabled"], Diary.Take());

        // Two steps, to show that the start comes once.
        _world.Step();
        _world.Step();
        Assert.Equal(["parlour start"], Diary.Take());
    }

    [Fact]
    public void Whatever_is_made_in_the_middle_of_a_frame_starts_before_all_else()
    {
        var made = new List<Starter>();
        // The three makers run at different points of one frame: the posted work before the
        // updates, the delayed call after them, and the scene change after the animations.
        World.Current.Post(Make);
        new SceneObject("workshop").CallAfter(0f, Make);
        Scenes.Define("Next", Make);
        Scenes.Load("Next");
        _world.Step();
        // What was made late misses the hooks whose turn is over. The first two lack the layout
        // for another reason: the scene change has destroyed them by then.
        Assert.Equal(["start, update, animate", "start, animate", "start, layout"], made.Select(static starter => string.Join(", ", starter.Hooks)));

        void Make() => made.Add(new SceneObject("made").AddComponent<Starter>());
    }

    [Fact]
    public void An_inactive_object_is_created_at_its_first_activation()
    {
        var attic = new SceneObject("attic");
        attic.SetActive(false);
        new SceneObject("trunk", attic).AddComponent<Diary>();
        // A step under an inactive parent brings nothing, so the creation hangs on activation and
        // not on time.
        _world.Step();
        Assert.Empty(Diary.Take());

        attic.SetActive(true);
        Assert.Equal(["trunk create", "trunk enabled"], Diary.Take());
        // The second round brings no create, since a component is created once.
        attic.SetActive(false);
        attic.SetActive(true);
        Assert.Equal(["trunk disabled", "trunk enabled"], Diary.Take());
    }

    [Theory]
    [InlineData("create")]
    [InlineData("enabled")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void A_hook_that_rearranges_the_tree_leaves_nobody_out(string hook)
    {
        var shelf = MakeShelf();
        // Taking the cup out of the shelf changes the list of children while the hooks go through
        // it; a plain walk by index would step over the jug.
        Diary.Meanwhile = ($"cup {hook}", static cup => cup.SetParent(null));
        shelf.SetActive(true);
        shelf.SetActive(false);
        shelf.Destroy();
        _world.Step();
        // Each case looks at its own hook, because the moved cup goes its own way from then on.
        // "disabled" does not end with "enabled", so the two are not mixed up.
        Assert.Equal([$"cup {hook}", $"jug {hook}", $"pot {hook}"], Diary.Take().Where(line => line.EndsWith(hook)));
    }

    [Fact]
    public void What_a_hook_switches_off_has_no_more_hooks_until_it_is_switched_on()
    {
        var shelf = MakeShelf();
        // The cup comes first, so the shelf goes off before the jug and the pot are created.
        Diary.Meanwhile = ("cup create", static cup => cup.Parent!.SetActive(false));
        shelf.SetActive(true);
        Assert.Equal(["cup create"], Diary.Take());
        shelf.SetActive(true);
        // The cup is not created twice, and the remaining creations come before anything is
        // enabled.
        Assert.Equal(["jug create", "pot create", "cup enabled", "jug enabled", "pot enabled"], Diary.Take());
    }

    [Fact]
    public void A_destroyed_object_reads_as_gone_at_once_and_its_hooks_run_at_the_end_of_the_frame()
    {
        var hall = new SceneObject("hall");
        var diary = new SceneObject("lamp", hall).AddComponent<Diary>();
        Diary.Take();
        hall.Destroy();

        Assert.False(diary.IsAlive);
        Assert.Null(World.Find<Diary>());
        Assert.Empty(Diary.Take());
        _world.Step();
        Assert.Equal(["lamp disabled", "lamp destroyed"], Diary.Take());
    }

    [Fact]
    public void A_copy_refers_to_its_own_parts_and_takes_no_secrets_along()
    {
        var house = new SceneObject("house");
        var first = new SceneObject("first", house).AddComponent<Neighbour>();
        var second = new SceneObject("second", house).AddComponent<Neighbour>();
        first.Friend = second.Object;
        first.Family.Add(second);
        first.Age = 40;
        first.Secrets = 3;
        // The references run in a circle here: the first refers to the second, the second to the
        // house, and the house holds both.
        second.Friend = house;
        second.Object.LocalPosition = new Vector2(3f, 4f);
        second.Object.SetActive(false);

        // Copying the copy shows that a copy can itself serve as the model with nothing lost.
        var copy = house.Copy().Copy();
        var twin = copy.Find("first")!.Get<Neighbour>()!;
        var twinSecond = copy.Find("second")!;

        Assert.Same(twinSecond, twin.Friend);
        Assert.Same(twinSecond.Get<Neighbour>(), Assert.Single(twin.Family));
        Assert.Equal((40, 0), (twin.Age, twin.Secrets));
        Assert.False(twinSecond.IsActive);
        Assert.Equal(new Vector2(3f, 4f), twinSecond.LocalPosition);
        // The three are the active firsts of the house, of the copy in between and of this copy;
        // the seconds are inactive and not found.
        Assert.Equal(3, twin.SeenAtCreation);
    }

    [Fact]
    public void The_old_scene_is_gone_before_the_new_one_begins_also_when_it_follows_itself()
    {
        Scenes.Define("Garden", static () => new SceneObject("rose").AddComponent<Diary>());
        Scenes.Load("Garden");
        // Load notes what is to come; the scene itself changes in the next step.
        Assert.Equal("", Scenes.CurrentName);
        _world.Step();
        // Keep lets the gardener outlive the next change of scene.
        new SceneObject("gardener").Keep();
        _world.Step();
        Diary.Take();

        // The petal is born while the old scene is being taken down, so it has to go with that
        // scene before the new rose is made.
        Diary.Meanwhile = ("rose destroyed", static _ => new SceneObject("petal").AddComponent<Diary>());
        Scenes.Load("Garden");
        _world.Step();
        Assert.Equal(
            [
                "rose disabled", "rose destroyed", "petal create", "petal enabled", "petal disabled", "petal destroyed",
                "rose create", "rose enabled", "rose start",
            ],
            Diary.Take());
        Assert.Equal(["gardener", "rose"], World.Current.Roots.Select(root => root.Name));
    }

    [Fact]
    public void No_long_frame_carries_anything_past_its_goal()
    {
        Scenes.Define("Library", static () => { });
        // However long the step, a frame counts for 0.1 s at most.
        _world.Step(5f);
        Assert.Equal(0.1f, Time.Delta);
        Scenes.Load("Library");
        _world.Step();
        // The frame after a load counts as 1/60 s whatever it took, so the time spent loading
        // moves nothing. The one after it is back to the usual limit.
        _world.Step(5f);
        Assert.Equal(1f / 60f, Time.Delta);
        _world.Step(5f);
        Assert.Equal(0.1f, Time.Delta);
    }

    [Fact]
    public void A_failing_hook_ends_only_itself()
    {
        _world.ExpectsErrors = true;
        // Broken is made before the counter and so gets its turn first; an exception that broke
        // off the round would leave the counter at 0. It fails once each in the update, the
        // drawing and the resizing.
        new SceneObject("crack").AddComponent<Broken>();
        var counter = new SceneObject("clock").AddComponent<Counter>();
        _world.Step();
        World.Current.Draw();
        Screen.Resize(800, 600);

        Assert.Equal((1, 1, 1), (counter.Updates, counter.Pictures, counter.Sizes));
        Assert.Equal(3, _world.Errors.Count);
    }

    [Fact]
    public void A_change_of_parents_keeps_the_place_in_the_world_or_the_local_values()
    {
        var cart = new SceneObject("cart") { LocalPosition = new Vector2(10f, 0f), LocalAngle = 90f, LocalScale = new Vector2(2f, 2f) };
        var box = new SceneObject("box") { LocalPosition = new Vector2(10f, 4f) };

        // Seen from the cart the box is (0, 4) away; turned back by 90 degrees that is (4, 0), and
        // halved by the scale (2, 0). Angle and scale are made up for in the same way, as -90 and
        // 0.5.
        box.SetParent(cart);
        Assert.Equal(10f, box.Position.X, 4);
        Assert.Equal(4f, box.Position.Y, 4);
        Assert.Equal(2f, box.LocalPosition.X, 4);
        Assert.Equal(-90f, box.LocalAngle, 4);
        Assert.Equal(0.5f, box.LocalScale.X, 4);

        // The local (2, 0) stays as it is and now counts from the world's origin, so the box jumps
        // from x = 10 to 2.
        box.SetParent(null, keepsPlace: false);
        Assert.Equal(2f, box.Position.X, 4);
    }

    private static SceneObject MakeShelf()
    {
        var shelf = new SceneObject("shelf");
        // Inactive while it is filled, so that no hook runs before the test has set Meanwhile.
        shelf.SetActive(false);
        foreach (var name in new[] { "cup", "jug", "pot" })
        {
            new SceneObject(name, shelf).AddComponent<Diary>();
        }

        return shelf;
    }

    private sealed class Starter : Behaviour
    {
        public List<string> Hooks { get; } = [];

        protected override void OnStart() => Hooks.Add("start");

        protected override void OnUpdate() => Hooks.Add("update");

        protected override void OnAnimate() => Hooks.Add("animate");

        protected override void OnLayout() => Hooks.Add("layout");
    }

    private sealed class Broken : Visual
    {
        protected override void OnEnabled() => Screen.Resized += Crack;

        /// <summary>
        /// The event is static and would otherwise hold on to the component and call it after it
        /// has gone.
        /// </summary>
        protected override void OnDisabled() => Screen.Resized -= Crack;

        protected override void OnUpdate() => Crack();

        protected override void Draw(Painter painter) => Crack();

        private static void Crack() => throw new InvalidOperationException("cracked");
    }

    private sealed class Counter : Visual
    {
        public int Updates { get; private set; }

        public int Pictures { get; private set; }

        public int Sizes { get; private set; }

        protected override void OnEnabled() => Screen.Resized += CountSize;

        protected override void OnDisabled() => Screen.Resized -= CountSize;

        protected override void OnUpdate() => Updates++;

        protected override void Draw(Painter painter) => Pictures++;

        private void CountSize() => Sizes++;
    }
}
