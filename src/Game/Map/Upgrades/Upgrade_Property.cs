/// <summary>What an upgrade can change.</summary>
public enum Upgrade_Property { Production_Time, Food_Price, Bonus_Patience, Checkin_Cost, Checkout_Cost, Quantity }
