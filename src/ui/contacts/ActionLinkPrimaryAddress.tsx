import { buildSettings } from '@/platform/buildSettings';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';

interface ActionLinkPrimaryAddressProps {
  address: string;
  /** Called before the map opens. */
  onTap?: () => void;
}

/** Street address that opens a map when tapped. */
export function ActionLinkPrimaryAddress({ address, onTap }: ActionLinkPrimaryAddressProps) {
  const map = `${buildSettings.mapsAddress}/maps/search/?api=1&query=${encodeURIComponent(address)}`;
  return (
    <TextWrapper>
      <TextUniversalSubhead>
        <ActionLinkPrimary href={map} onTap={onTap}>
          {address}
        </ActionLinkPrimary>
      </TextUniversalSubhead>
    </TextWrapper>
  );
}
