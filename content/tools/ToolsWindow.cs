using Content.Looks;
using Content.Windows;
using Engine;
using Framework.View.Windows;
using Game.Model.Wallet;
using Game.Tools;
using Game.Windows;
using Game.Windows.Hud;

namespace Content.Tools;

/// <summary>All that helps to try the game out. The texts are for developers, and in their language.</summary>
public static class ToolsWindow
{
    const float Pitch = 72;

    public static readonly Template<WindowControllerExtended> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.Drawn(640, 114, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var sign = Ui.Sign(Rect.Drawn(220, 76, 280, 92), Texts.Sign, out var title);
        title.Text = "Tools";
        return SharedWindow.Build(
            new WindowControllerExtended { CurrenciesInOverlay = [GameModeCurrencyID.Rare] },
            Rect.Drawn(30, 128, 660, 1120),
            Ui.ScrollingList(Rect.Drawn(62, 188, 596, 1010), Rows()), sign, close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "Tools", Template = Window });

    static SceneObject Rows() => new("Rows", Rect.Top(0))
    {
        new Column { ChildForceExpandHeight = false },
        new SizeFitter { FitsWidth = false },
        Money("Coins", GameModeCurrencyID.Primary, more: 1e9, Purse()),
        Money("Diamonds", GameModeCurrencyID.Rare, more: 10_000),
        Money("Experience", GameModeCurrencyID.Undefined, more: 1000),
        Money("Town tools", GameModeCurrencyID.Prestige, more: 1000),
        Money("Town keys", GameModeCurrencyID.PrestigeKeys, more: 100),
    };

    static SceneObject Money(string name, GameModeCurrencyID id, double more, params ReadOnlySpan<SceneObject> before)
    {
        var test = new AddCurrencyTest { ID = id, FixedValueToAdd = more };
        return Row(name, [.. before, Use("+", test), Use("more", test.AddFixedValue), Use("all", test.AddMaxDouble)]);
    }

    /// <summary>What the player has, in the money of the mode.</summary>
    static SceneObject Purse()
    {
        var icon = Ui.Icon(Sprites.Coin, 38);
        var amount = Ui.Text("Amount", default, new TextStyle(24).OnCream);
        var animator = new Animator(WindowPrimaryCurrencyItem.Gained, WindowPrimaryCurrencyItem.Spent);
        animator.With(
            Changing("Idle", new Clip(0)),
            Changing(WindowPrimaryCurrencyItem.Gained, new Clip(0.3f).Pulse(icon.Object, 0.3f, 0, 0.3f)),
            Changing(WindowPrimaryCurrencyItem.Spent, new Clip(0.3f).Pulse(icon.Object, -0.3f, 0, 0.3f)));
        return new SceneObject("Purse", default)
        {
            Ui.Centred(6),
            new LayoutElement { MinSize = new(170, -1) },
            icon,
            amount,
            animator,
            new CurrencyController { CurrencyImage = icon, TextField = amount, IsOnCream = true }.Named(out var counter),
            new WindowPrimaryCurrencyItem { CurrencyController = counter, Animator = animator },
        };

        static State Changing(string name, Clip clip) => new State(name, clip)
            .On(WindowPrimaryCurrencyItem.Gained, WindowPrimaryCurrencyItem.Gained)
            .On(WindowPrimaryCurrencyItem.Spent, WindowPrimaryCurrencyItem.Spent);
    }

    /// <summary>Its parts share the room beside its name.</summary>
    static SceneObject Row(string name, params ReadOnlySpan<SceneObject> parts)
    {
        const float nameWidth = 150;
        var row = new SceneObject(name, default)
        {
            new Row { Spacing = 12, ChildAlignment = Corner.Left, ChildForceExpandWidth = false, ChildForceExpandHeight = false },
            new LayoutElement { MinSize = new(-1, Pitch) },
            Ui.Text("Name", default, new TextStyle(22).OnCream).Named(out var label),
        };
        (label.Text, label.Align) = (name, Corner.Left);
        label.Object.Add(new LayoutElement { MinSize = new(nameWidth, -1), PreferredSize = new(nameWidth, -1) });
        foreach (var part in parts) row.Add(part);
        return row;
    }

    static SceneObject Use(string caption, Action use)
    {
        var button = Use(caption);
        button.Clicked += use;
        return button.Object;
    }

    static SceneObject Use(string caption, DebugButton tool)
    {
        var button = Use(caption);
        button.Object.Add(tool);
        return button.Object;
    }

    static Button Use(string caption)
    {
        var button = Ui.Button(caption, default, Buttons.Neutral.Small, new(22), out var label);
        button.Object.Add(new LayoutElement { MinSize = new(40, 56), FlexibleSize = new(1, -1) });
        label.Text = caption;
        return button;
    }
}
