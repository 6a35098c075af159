/*
 * Builds the currency bar, its counters and the coins that fly to them. Bar hands the templates
 * Counter, FirstCounter and Coin to a DynamicCurrencyOverlay, while FlyIns separately gives Swarm
 * to a manager with a pool. Both counter templates go through BuildCounter, which wires the
 * amount, icon, sparks, halos and animator into one overlay item; whether it gets a button decides
 * the room for the amount and whether the counter blocks the pointer. The templates then adjust
 * the finished item, so their extra steps have to follow that call.
 */
using System.Numerics;

namespace Content;

/// <summary>The currency counters at the top of the screen, and the coins that fly to them.</summary>
public static class MoneyTemplates
{
    /// <summary>
    /// Grows from half size to 1.1 times its size while it fades out, both within the same half
    /// second, so the glow is gone when the growth ends.
    /// </summary>
    static readonly Template Halo = new(() =>
    {
        var glow = Ui.Decoration("Halo", Rect.Centre(110, 110), Sprites.Glow);
        glow.Color = Colors.PrizeLight;
        glow.Object.Add(Motion.Play(new Clip(0.5f).Move(glow.Object.SetScale, 0.5f, 1.1f, ease: Eases.OutQuad).Move(glow.SetAlpha, 1, 0)));
        return glow.Object;
    });

    static readonly Template<CurrencyOverlayItem> Counter = new(() =>
    {
        var more = Ui.SmallButton("More", Rect.FromTopLeft(127.1f, -3.9f, 53.8f, 54.8f), Buttons.Yes, Sprites.Plus, 24.3f);
        // Extends the button's pointer area over the amount. The offsets cancel the button's own
        // position (127.1 - 127.1 = 0 and -3.9 + 3.9 = 0), so the area starts at the counter's top
        // left corner and ends where the button begins. Move both together.
        more.Object.Add(new SceneObject("Pill", Rect.FromTopLeft(-127.1f, 3.9f, 127.1f, 46)) { new PointerArea() });
        var counter = BuildCounter(width: 165.4f, Anchor.TopRight, more);
        // The button has a parent only after BuildCounter has added it to the inner "Counter"
        // object. The badge goes there too, and so moves and scales with the animated part.
        more.Object.Parent!.Add(FreeDiamonds(counter));
        return counter;
    });

    /// <summary>
    /// Returns a badge for the diamond counter. The badge is only visible while no window is open and the player can claim free diamonds.
    /// </summary>
    static SceneObject FreeDiamonds(CurrencyOverlayItem counter)
    {
        var style = TextStyles.Badge with { Size = 19 };
        var hint = Ui.Decoration("Free", Rect.FromTopLeft(115.2f, 29.2f, 71.6f, 33.6f), Sprites.NewBadge).Object;
        hint.Active = false;
        hint.Add(Ui.Text("Text", Ui.OnBaseline(style, 35.8f, 23.8f), style, "diamonds.free"));
        var exclusive = hint.Add(new GrowingHint { PriorityForMutex = -5 });
        // The activator sits on this outer object because the hint starts inactive; on the hint
        // itself, it would be inactive together with the badge.
        return new("FreeDiamonds", Rect.Fill())
        {
            hint, new ShopFreeGemsNotificationActivator { CurrencyController = counter.CurrencyController, HintObject = exclusive },
        };
    }

    /// <summary>The leftmost counter of the currency bar. It has room for longer amounts than the other counters.</summary>
    static readonly Template<CurrencyOverlayItem> FirstCounter = new(() =>
    {
        var counter = BuildCounter(width: 189, Anchor.TopLeft);
        // Lets the outer object take the spare width of the row. The visible counter inside keeps
        // its 189 units and stays at the left, because its rectangle is anchored to the top left
        // corner.
        counter.Get<LayoutElement>()!.FlexibleSize = new(1, 0);
        return counter;
    });

    /// <param name="more">A button that leads to where the player can get more of the currency; null for none.</param>
    static CurrencyOverlayItem BuildCounter(float width, Vector2 corner, Button? more = null)
    {
        const float height = 46, pillX = 18.6f, roomX = 50;
        // With a button, the room runs from 50 to 124, so it is 74 wide with its centre at 87.
        // Without one it runs to 170: 120 wide, centre at 110. The second number is the minimum
        // width of the amount.
        var (roomEnd, usual) = more == null ? (170, 124) : (124, 48);
        var longAmountsGrowLeft = Ui.CentredRow(gap: 0);
        longAmountsGrowLeft.ChildAlignment = Anchor.Right;
        var amount = Ui.Text("Amount", default, TextStyles.Amount);
        amount.Object.Add(new LayoutElement { MinSize = new(usual, -1) });
        var spark = new Particles { Sprite = Sprites.DotParticle, StartColor = Colors.PrizeLight, Size = (6, 12), Speed = (80, 200) };
        var counter = new SceneObject("Counter", Rect.At(corner, 0, 0, width, height))
        {
            Ui.Decoration("Pill", Rect.FromTopLeft(pillX, 0.6f, width - pillX, 44.8f), Sprites.AmountPill),
            new SceneObject("Halos", Rect.FromTopLeft(0, 0, height, height)).Assign(out var halos),
            Ui.Decoration("Icon", Rect.FromTopLeft(0, 0, height, height), Sprites.Diamond).Assign(out var icon),
            new SceneObject("Sparks", Rect.FromTopLeft(13, 13, 20, 20)) { spark },
            new SceneObject("AmountPlace", Rect.Fill())
            {
                new SceneObject("Room", Ui.OnBaseline(TextStyles.Amount, (roomX + roomEnd) / 2, 32, roomEnd - roomX)) { longAmountsGrowLeft, amount },
            }.Assign(out var amountPlace),
        };
        if (more != null) counter.Add(more);
        // A counter without a button lets the pointer through to whatever lies beneath it.
        var group = new CanvasGroup { BlocksPointer = more != null };
        // Both triggers are handled in Rest only, and both pulses lead back there. Gaining swells
        // the icon to 1.25; spending shrinks it to 0.9.
        var animator = new Animator("Flash", "Spent").With(
            new State("Rest", new Clip(0)).On("Flash", "Flash").On("Spent", "Spent"),
            new State("Flash", Pulse(0.25f, 1.25f, icon.Object)).After("Rest"),
            new State("Spent", Pulse(0.2f, 0.9f, icon.Object)).After("Rest"));
        var layout = new AnimatedLayout
        {
            CanvasGroup = group,
            AnimatedTransform = counter,
            PreferredSize = new(width, height),
            AnimateInDuration = 0.3f,
            AnimateOutDuration = SharedWindow.CloseSeconds, // so that the counters of a window disappear together with the window
            SizeAnimationDelay = SharedWindow.CloseSeconds,
        };
        // The outer object carries the layout and the inner one is animated. The explicit type
        // argument makes the call return the base type that the templates need.
        return new SceneObject("Currency", default) { new LayoutElement(), group, counter, animator, layout }
            .Add<CurrencyOverlayItem>(new DynamicCurrencyOverlayItem
            {
                CurrencyController = counter.Add(new CurrencyController { TextField = amount, CurrencyImage = icon }),
                Animator = animator,
                Particles = spark,
                HaloTemplate = Halo,
                HalosParent = halos,
                AnimatedLayout = layout,
                DelayAfterRequired = 0,
                Amount = (amountPlace, more == null ? 0 : -9),
                Button = more,
            });
    }

    /// <summary>A single coin that flies to a counter, with the amount that the player gets.</summary>
    static readonly Template<CurrencyFlyInAnimator> Coin = new(() =>
    {
        var coin = new SceneObject("FlyingCoin", Rect.Centre(64, 64))
        {
            Ui.Decoration("Icon", Rect.Fill(), Sprites.Coin).Assign(out var icon),
            Ui.Text("Amount", Rect.Centre(0, 0, 0, -36), TextStyles.Amount).Assign(out var amount),
        };
        // The prefix marks the number as a gain, such as "+5". The text lies 36 units below the
        // centre, just outside the coin, whose half height is 32.
        var display = coin.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = icon, Prefix = "+" });
        return coin.Add(new CurrencyFlyInAnimator { AmountDisplay = display });
    });

    /// <summary>Several small coins that fly to a counter together.</summary>
    static readonly Template<ParticleCurrencyFlyInController> Swarm = new(() =>
    {
        var coins = new SceneObject[8];
        var swarm = new SceneObject("FlyingCoins");
        for (int i = 0; i < coins.Length; i++)
        {
            coins[i] = Ui.Decoration("Coin", Rect.Centre(40, 40), Sprites.Coin).Object;
            swarm.Add(coins[i]);
        }
        return swarm.Add(new ParticleCurrencyFlyInController { Particles = coins });
    });

    public static CurrencyOverlay Bar()
    {
        // The row is built at the same offset that OverScreen uses, so it starts out in its place
        // for the screen without a window.
        Vector2 screen = new(-80.6f, -20), window = new(-48, -24);
        var row = new SceneObject("Row", Rect.At(Anchor.TopRight, screen.X, screen.Y, 515, 46))
        {
            new Row { Spacing = 16, ChildAlignment = Anchor.TopRight, ChildForceExpandWidth = false, ChildForceExpandHeight = false },
        };
        return new SceneObject("CurrencyBar", Rect.Fill()) { row }.Add(new DynamicCurrencyOverlay
        {
            CurrencyItemTemplate = Counter,
            CurrencyFlyInTemplate = Coin,
            ItemParentTransform = row,
            CurrencyOrder = [GameModeCurrencyID.Primary, GameModeCurrencyID.Rare],
            FirstItemTemplate = FirstCounter,
            OverScreen = (1, screen),
            OverWindow = (1.25f, window),
        });
    }

    public static SceneObject FlyIns()
    {
        var pool = new SpawnPool();
        return new("FlyIns") { pool, new ParticleCurrencyFlyInManager { Template = Swarm, TemplatePool = pool } };
    }

    /// <summary>
    /// Spends half of the time on the way to the peak and half on the way back: 0.25 seconds and a
    /// peak of 1.25 reach 1.25 after 0.125 seconds. It has to end at 1, since the empty Rest clip
    /// does not reset the scale.
    /// </summary>
    static Clip Pulse(float seconds, float peak, SceneObject icon) => new Clip(seconds)
        .Move(icon.SetScale, 1, peak, 0, seconds / 2, Eases.OutQuad).Move(icon.SetScale, peak, 1, seconds / 2, ease: Eases.InOutQuad);
}
