using System.Globalization;
using System.Numerics;
using Game.Model.Events;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Wallet;

namespace Game.Earning.Buying;

/// <summary>The buy control of the main screen: it always offers the unit that the economy thinks best.</summary>
public sealed class UnitInstantBuyController : AGameModeBehaviour
{
    int _currentLevel;

    public required UnitPurchaseButton Button { get; init; }
    public required Image ItemImage { private get; init; }
    public required Label ItemLevelDisplay { private get; init; }

    protected override void Initialize()
    {
        UnitorGame.EventAggregator?.Register<EventNewUnitLevelDiscovered>(OnNewUnitDiscovered);
        Currency.Instance!.SignalOnCurrencyChange.AddListener(OnCurrencyChanged);
        Button.Initialize(GameMode);
        UpdateDisplay();
    }

    protected override void ResetState()
    {
        Button.ResetState();
        UnitorGame.EventAggregator?.Unregister<EventNewUnitLevelDiscovered>(OnNewUnitDiscovered);
        Currency.Instance.OrNone()?.SignalOnCurrencyChange.RemoveListener(OnCurrencyChanged);
        _currentLevel = 0;
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e)
    {
        if (e.GameMode == GameMode.Definition) UpdateDisplay();
    }

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 place)
    {
        if (id == GameMode.Definition.PrimaryCurrency) UpdateDisplay();
    }

    void UpdateDisplay()
    {
        if (Currency.Instance.OrNone() is not { } wallet) return; // the game ends
        int level = GameMode.Economy.GetInstantBuyUnitLevel(wallet.GetCurrency(GameMode.Definition.PrimaryCurrency));
        if (level == _currentLevel) return;
        Button.Level = level;
        ItemImage.Sprite = GameMode.GameModeSkin.GetUnitSkinByLevel(level).SpriteFront;
        ItemLevelDisplay.Text = level.ToString(CultureInfo.InvariantCulture);
        if (_currentLevel != 0)
        {
            Tweens.Kill(ItemImage, complete: true);
            var place = ItemImage.Object;
            Tween.Punch(() => place.LocalScale, scale => place.LocalScale = scale, new Vector3(-0.15f), 0.5f, 5, 1).For(ItemImage);
        }
        _currentLevel = level;
    }
}
