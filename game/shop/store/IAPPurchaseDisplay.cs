namespace Game;

/// <summary>Shows the store's description of a product, and updates it when the state of the store changes.</summary>
public class IAPPurchaseDisplay : ParentViewBehaviour
{
    public Label? TitleText { get; init; }
    public Label? DescriptionText { get; init; }
    public Label? PriceText { get; init; }

    public string ProductID
    {
        get;
        set
        {
            field = value;
            OnProductIDChanged();
            if (IsVisible) OnStateChange();
        }
    } = "";

    /// <summary>
    /// Dispatched when a purchase of this product has ended: with its id, whether it was bought, and the reason if it was not. Not
    /// dispatched while this display is hidden.
    /// </summary>
    public Signal<string, bool, PurchaseFailureReason> OnPurchaseResult { get; } = new();

    protected override void OnShow()
    {
        if (AGame.Service<IPurchasingManager>() is not { } store) return;
        Subscribe(store.OnStateChange, OnStateChange);
        Subscribe(store.OnPurchaseResult, OnResult);
        OnStateChange();
    }

    protected virtual void OnStateChange()
    {
        if (AGame.Service<IPurchasingManager>() is not { } store) return;
        if (!store.Initialized) HandlePurchasingUnavailable();
        else if (store.GetProduct(ProductID) is { } product) ShowProduct(product);
        else HandleProductNotFound();
    }

    protected virtual void OnProductIDChanged() { }

    protected virtual void ShowProduct(Product product) => Write(product.Texts);

    /// <summary>Called instead of <see cref="ShowProduct"/> if the store does not sell the product.</summary>
    protected virtual void HandleProductNotFound() => Write(AGame.Service<IPurchasingManager>()?.MissingProduct);

    /// <summary>Called instead of <see cref="ShowProduct"/> while the store service is not ready.</summary>
    protected virtual void HandlePurchasingUnavailable() => Write(AGame.Service<IPurchasingManager>()?.Unavailable);

    /// <summary>Called when a purchase of this product has ended, before <see cref="OnPurchaseResult"/> is dispatched.</summary>
    protected virtual void HandlePurchaseResult(string productID, bool successful, PurchaseFailureReason reason) { }

    void OnResult(string productID, bool successful, PurchaseFailureReason reason)
    {
        if (productID != ProductID) return;
        HandlePurchaseResult(productID, successful, reason);
        OnPurchaseResult.Dispatch(productID, successful, reason);
    }

    void Write(ProductTexts? texts)
    {
        if (texts == null) return;
        Write(TitleText, texts.Title);
        Write(DescriptionText, texts.Description);
        Write(PriceText, texts.Price);
    }

    static void Write(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }
}

/// <summary>A button that buys a product. By default it cannot be pressed while any purchase is in progress.</summary>
public class IAPPurchaseButton : IAPPurchaseDisplay
{
    /// <summary>Whether the button is disabled because the store service is not ready.</summary>
    bool _awaitsStore;

    public required Button Button { get; init; }
    public bool UninteractiveWhenPurchasing { get; init; } = true;

    protected override void OnShow()
    {
        base.OnShow();
        Button.Clicked += OnClick;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Button.Clicked -= OnClick;
    }

    protected override void OnStateChange()
    {
        base.OnStateChange();
        if (AGame.Service<IPurchasingManager>() is not { Initialized: true } store) (Button.Interactable, _awaitsStore) = (false, true);
        else if (UninteractiveWhenPurchasing) Button.Interactable = store.CanBuy;
        else if (_awaitsStore) (Button.Interactable, _awaitsStore) = (true, false);
    }

    protected virtual void OnClick() => AGame.Service<IPurchasingManager>()?.InitiatePurchase(ProductID);
}

/// <summary>Asks the store to deliver everything that the player has paid for but not received.</summary>
public sealed class RestorePurchasesButton : AViewBehaviour
{
    public required Button Button { get; init; }

    protected override void OnShow()
    {
        Button.Clicked += OnClick;
        Subscribe(AGame.Service<IPurchasingManager>()?.OnStateChange, UpdateState);
        UpdateState();
    }

    protected override void OnHide()
    {
        Button.Clicked -= OnClick;
    }

    void UpdateState() => Button.Interactable = AGame.Service<IPurchasingManager>()?.CanBuy == true;

    static void OnClick() => AGame.Service<IPurchasingManager>()?.RestoreTransactions();
}

/// <summary>Shows a message from the store, such as how much money the player can still spend. Hidden while there is no message.</summary>
public sealed class StoreNoteDisplay : AViewBehaviour
{
    public required Label Text { get; init; }

    /// <summary>The visible part of the store's message to the player. Deactivated while there is no message.</summary>
    public required SceneObject Plate { get; init; }

    protected override void OnShow()
    {
        Subscribe(AGame.Service<IPurchasingManager>()?.OnStateChange, UpdateText);
        UpdateText();
    }

    void UpdateText()
    {
        string? note = AGame.Service<IPurchasingManager>()?.Note;
        Plate.Active = note != null;
        Text.Text = note ?? "";
    }
}
